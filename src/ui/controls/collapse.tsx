import type { ReactNode } from "react";
import styles from "./collapse.module.css";

interface CollapseProps {
  open: boolean;
  /** Milliseconds. */
  duration?: number;
  children: ReactNode;
}

/** Opens and closes what it holds along its height. Closed, it takes neither space nor taps. */
export function Collapse({ open, duration = 400, children }: CollapseProps) {
  return (
    <div
      className={styles.frame}
      data-open={open || undefined}
      style={{ transitionDuration: `${duration}ms` }}
      inert={!open}
    >
      <div className={styles.content}>{children}</div>
    </div>
  );
}
