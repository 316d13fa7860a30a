import type { ReactNode } from "react";
import styles from "./fade.module.css";

interface FadeProps {
  show: boolean;
  /** Milliseconds. */
  duration?: number;
  children: ReactNode;
}

/** Fades what it holds in and out. Faded out, it takes no taps. */
export function Fade({ show, duration = 200, children }: FadeProps) {
  return (
    <div
      className={styles.fade}
      data-shown={show || undefined}
      style={{ transitionDuration: `${duration}ms` }}
      inert={!show}
    >
      {children}
    </div>
  );
}
