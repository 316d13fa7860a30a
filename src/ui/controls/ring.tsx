import type { CSSProperties, ReactNode } from "react";
import styles from "./ring.module.css";

interface RingProps {
  colors: readonly string[];
  strokeWidth: number;
  size: number;
  /** The share of the circle that is drawn, 0 to 1, clockwise from the right. */
  share?: number;
  /** Stands in the middle. */
  children?: ReactNode;
}

/** A ring in a gradient, around a picture or as a round progress bar. */
export function Ring({ colors, strokeWidth, size, share = 1, children }: RingProps) {
  const drawn = Math.min(1, Math.max(0, share));
  const radius = (size - strokeWidth) / 2;
  const arc = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${size} ${size}"><circle cx="50%" cy="50%" r="${radius}" fill="none" stroke="red" stroke-width="${strokeWidth}" stroke-linecap="round" pathLength="1" stroke-dasharray="${drawn} 2"/></svg>`;
  const end = drawn * 360 || 0.36;
  const shape = `url('data:image/svg+xml,${encodeURIComponent(arc)}')`;
  const style = {
    background: `conic-gradient(from 90deg, ${[colors[0], ...colors.slice(1)].map((color, place) => `${color} ${colors.length > 1 ? (end * place) / (colors.length - 1) : 0}deg`).join(", ")})`,
    // Chromium before 120 knows only the first name.
    WebkitMaskImage: shape,
    maskImage: shape,
  } satisfies CSSProperties;
  return (
    <div className={styles.ring} style={{ width: size, height: size }}>
      <div className={styles.arc} style={style} />
      <div
        className={styles.start}
        style={{ width: strokeWidth, height: strokeWidth, background: colors[0] }}
      />
      {children}
    </div>
  );
}
