import styles from "./spinner.module.css";

interface SpinnerProps {
  size?: number;
  color?: string;
  strokeWidth?: number;
  /** Seconds of one turn. */
  turn?: number;
  /** How much of the ring is drawn, from 0 to 1, where it shows how far something is. */
  share?: number;
}

/** A small turning ring with a gap, for buttons and the ends of lists. */
export function Spinner({
  size = 20,
  color = "var(--accent-teal)",
  strokeWidth = 3,
  turn = 1.3,
  share = 0.7,
}: SpinnerProps) {
  const radius = (size - strokeWidth) / 2;
  return (
    <svg
      className={styles.spinner}
      style={{ width: size, height: size, animationDuration: `${turn}s` }}
      viewBox={`0 0 ${size} ${size}`}
      aria-hidden="true"
    >
      <circle
        cx={size / 2}
        cy={size / 2}
        r={radius}
        pathLength={100}
        strokeDasharray={`${share * 100} 100`}
        strokeWidth={strokeWidth}
        stroke={color}
        strokeLinecap="round"
        fill="none"
      />
    </svg>
  );
}
