import type { ReactNode } from "react";
import styles from "./badge.module.css";
import { FitText } from "./fit_text";

interface BadgeProps {
  /** Shows a dot when left out, and nothing at 0. */
  count?: number;
  hidden?: boolean;
  /** The dot is red: something is missing. */
  warning?: boolean;
  /** What the badge lies on. */
  children?: ReactNode;
  /** How far it is moved in from the corner, across and down. A count stands at the right in every language. */
  offset?: readonly [across: number, down: number];
}

/** How many new things there are, alone or on the corner of something. */
export function Badge({
  count,
  hidden = count === 0,
  warning,
  children,
  offset: [across, down] = [5, 5],
}: BadgeProps) {
  const badge =
    !hidden &&
    (count === undefined ? (
      <span className={styles.dot} data-warning={warning} />
    ) : (
      <span className={styles.count}>
        <FitText size={14} smallest={8} weight={700}>
          {count < 100 ? String(count) : "99+"}
        </FitText>
      </span>
    ));
  if (!children) return badge;
  return (
    <span className={styles.place}>
      {children}
      {badge && (
        <span
          className={styles.corner}
          style={{ top: down, [count === undefined ? "insetInlineStart" : "right"]: Math.max(across, 0) }}
        >
          {badge}
        </span>
      )}
    </span>
  );
}
