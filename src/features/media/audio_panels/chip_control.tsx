import type { ReactNode } from "react";
import { Pressable } from "../../../ui/controls/pressable";
import styles from "./controls.module.css";

interface ChipControlProps {
  /** What a screen reader says. */
  label: string;
  onPress: () => void;
  size?: number;
  background?: string;
  children: ReactNode;
}

/** A button on a round ground of its own. */
export const ChipControl = ({
  label,
  onPress,
  size = 30,
  background = "var(--player-chip)",
  children,
}: ChipControlProps) => (
  <Pressable className={styles.control} radius={30} aria-label={label} onPress={onPress}>
    <span className={styles.chip} style={{ width: size, height: size, background }}>
      {children}
    </span>
  </Pressable>
);
