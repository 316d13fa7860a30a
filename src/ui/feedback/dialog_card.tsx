import type { ReactNode } from "react";
import styles from "./dialog_card.module.css";

interface DialogCardProps {
  /** What a screen reader says when the dialog opens. */
  label?: string;
  /** As in CSS; 30 above and 20 on the other sides when left out. With a foot, which has its own, none below. */
  padding?: string;
  /** Its buttons, which stay in view while the rest scrolls. */
  foot?: ReactNode;
  children: ReactNode;
}

/** The rounded card that a dialog's content sits in. */
export function DialogCard({ label, padding, foot, children }: DialogCardProps) {
  return (
    <div
      className={styles.card}
      style={{ padding }}
      role="dialog"
      aria-modal="true"
      aria-label={label}
      tabIndex={-1}
      data-scrolls-lists
    >
      {children}
      {foot && <div className={styles.foot}>{foot}</div>}
    </div>
  );
}
