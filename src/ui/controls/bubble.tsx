import type { ReactNode } from "react";
import styles from "./bubble.module.css";

interface BubbleProps {
  children: ReactNode;
  color: string;
  width: number;
  height: number;
  /** The side with the bump, which points at what the bubble speaks of. */
  side?: "top" | "bottom";
}

/** A pill-shaped label with a round bump. */
export function Bubble({ children, color, width, height, side = "bottom" }: BubbleProps) {
  return (
    <div className={styles.bubble} data-side={side} style={{ width, height, background: color }}>
      {children}
    </div>
  );
}
