import { useLayoutEffect, useRef } from "react";
import styles from "./fit_text.module.css";

interface FitTextProps {
  children: string;
  /** The largest and the smallest size of the text. */
  size: number;
  smallest: number;
  weight?: number;
  /** So many lines at most, between whose words it breaks; then it shrinks for its longest word. */
  lines?: number;
}

/** A text that shrinks until it fits the width that it is given; still too long, it ends in an ellipsis. */
export function FitText({ children, size, smallest, weight, lines = 1 }: FitTextProps) {
  const element = useRef<HTMLSpanElement>(null);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another text is measured again, and a bolder one
  useLayoutEffect(() => {
    const box = element.current!;
    const shrink = () => {
      box.style.fontSize = `${size}px`;
      box.style.overflowWrap = "normal";
      const fitting = size * (box.clientWidth / box.scrollWidth);
      box.style.fontSize = `${Math.max(smallest, fitting)}px`;
      // Not for the fraction of a pixel that rounding may leave.
      box.style.textOverflow = fitting < smallest ? "ellipsis" : "clip";
      box.style.overflowWrap = fitting < smallest ? "anywhere" : "normal";
    };
    const observer = new ResizeObserver(shrink);
    observer.observe(box.parentElement!);
    shrink();
    void document.fonts.ready.then(shrink);
    return () => observer.disconnect();
  }, [children, size, smallest, weight]);

  return (
    <span
      ref={element}
      className={lines > 1 ? styles.words : styles.line}
      style={{ fontWeight: weight, WebkitLineClamp: lines > 1 ? lines : undefined }}
    >
      {children}
    </span>
  );
}
