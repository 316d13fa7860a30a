import type { ReactNode } from "react";
import { Bubble } from "../../../ui/controls/bubble";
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
  const bubble = (
    <Bubble color="var(--card-surface)" width={120} height={55}>
      {icon}
      <output className={styles.number}>{count}</output>
    </Bubble>
  );
  if (!onPress) return bubble;
  return (
    <Pressable radius={50} aria-label={`${label} ${count}`} onPress={onPress}>
      {bubble}
    </Pressable>
  );
}
