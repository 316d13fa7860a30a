import type { CSSProperties, ReactNode } from "react";
import styles from "./skeleton.module.css";

interface SkeletonProps {
  /** Draws this many lines of text in place of a box. */
  lines?: number;
  /** The text size that the lines stand for. */
  fontSize?: number;
  align?: "start" | "center" | "end";
  width?: number | string;
  height?: number | string;
  /** Width divided by height, for a box as wide as its column. */
  ratio?: number;
  radius?: number;
  /** How strong the grey is; what the box holds is not faded. */
  opacity?: number;
  children?: ReactNode;
}

/** Most of what loads is there before this many milliseconds have passed. */
const patience = 300;

let view: IntersectionObserver | undefined;

/** Out of view nothing shines: the browser would draw the page for that, again and again. */
function shineInView(shape: HTMLElement | null) {
  view ??= new IntersectionObserver((changes) => {
    setTimeout(() => {
      for (const { target, isIntersecting } of changes) target.toggleAttribute("data-shines", isIntersecting);
    }, patience);
  });
  view.observe(shape!);
  return () => view!.unobserve(shape!);
}

/** A grey shape in the place of what is still loading. */
export function Skeleton({ lines = 0, fontSize = 14, align = "start", ...shape }: SkeletonProps) {
  const { width, height, ratio, radius, opacity, children } = shape;
  const strength = { "--strength": opacity } as CSSProperties;
  if (lines === 0) {
    const box = { ...strength, width, height, aspectRatio: ratio, borderRadius: radius };
    return (
      <div ref={shineInView} className={styles.box} style={box} aria-hidden="true">
        {children}
      </div>
    );
  }
  return (
    <div className={styles.lines} style={{ ...strength, alignItems: align }} aria-hidden="true">
      {Array.from({ length: lines }, (_, line) => (
        <div key={line} ref={shineInView} className={styles.line} style={{ width, height: fontSize }} />
      ))}
    </div>
  );
}
