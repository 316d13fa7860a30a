import type { CSSProperties } from "react";
import styles from "./progress_bar.module.css";

/** The look of one level of a campaign. */
export interface LevelBarStyle {
  readonly border?: string;
  /** From the left to the right. */
  readonly colors: readonly [string, string];
  readonly shines?: boolean;
}

interface ProgressBarProps {
  /** From 0 to 1. */
  fraction: number;
  /** What is under way, for a screen reader. */
  label: string;
  height?: number;
  track?: string;
  gradient?: string;
  radius?: number;
  /** Draws the bar of a campaign's levels, which fills from the left in every language. */
  level?: LevelBarStyle;
}

/** How far something has got. */
export function ProgressBar({
  fraction,
  label,
  level,
  height = level ? 12 : 15,
  track = level ? "var(--soft-fill)" : "var(--field-fill)",
  gradient = level ? `linear-gradient(to right, ${level.colors.join(", ")})` : "var(--progress-gradient)",
  radius,
}: ProgressBarProps) {
  const done = Math.min(Math.max(fraction || 0, 0), 1);
  const frame = {
    height,
    background: track,
    borderRadius: radius,
    "--height": `${height}px`,
  } as CSSProperties;
  const border = level?.border && `1px solid ${level.border}`;
  return (
    <div
      className={level ? `${styles.track} ${styles.level}` : styles.track}
      style={frame}
      role="progressbar"
      aria-label={label}
      aria-valuenow={Math.round(done * 100)}
    >
      <div className={styles.done} style={{ width: `${done * 100}%`, background: gradient, border }}>
        {level?.shines && <div className={styles.shine} />}
      </div>
    </div>
  );
}
