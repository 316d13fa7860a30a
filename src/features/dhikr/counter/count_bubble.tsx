import type { ReactNode } from "react";
import { Pressable } from "../../../ui/controls/pressable";
import styles from "./count_bubble.module.css";

interface CountBubbleProps {
  count: number;
  /** Before the number. */
  icon?: ReactNode;
  /** What a screen reader says for a tap. */
  label?: string;
  onPress?: () => void;
}

/** The number on a counter, in a speech bubble. */
export function CountBubble({ count, icon, label, onPress }: CountBubbleProps) {
  const content = (
    <>
      {icon}
      <output className={styles.number}>{count}</output>
    </>
  );
  if (!onPress) return <span className={styles.bubble}>{content}</span>;
  return (
    <Pressable className={styles.bubble} radius={50} aria-label={`${label} ${count}`} onPress={onPress}>
      {content}
    </Pressable>
  );
}
