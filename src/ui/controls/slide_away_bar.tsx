import type { ReactNode } from "react";
import styles from "./slide_away_bar.module.css";

interface SlideAwayBarProps {
  shown: boolean;
  /** Mostly a `StackedCard`. */
  children: ReactNode;
}

/** Lies over the lower edge of the list or page that it stands after, and slides out of sight when it is not shown. */
export function SlideAwayBar({ shown, children }: SlideAwayBarProps) {
  return (
    <div className={styles.place} data-shown={shown || undefined}>
      <div className={styles.edge}>
        <div className={styles.bar} inert={!shown}>
          {children}
        </div>
      </div>
    </div>
  );
}
