import { useLayoutEffect, useRef } from "react";
import styles from "./fit_text.module.css";

interface FitTextProps {
  children: string;
  /** The largest and the smallest size of the text. */
  size: number;
  smallest: number;
  weight?: number;
}

/** One line of text that shrinks until it fits the width that it is given; still too long, it ends in an ellipsis. */
export function FitText({ children, size, smallest, weight }: FitTextProps) {
  const element = useRef<HTMLSpanElement>(null);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another text is measured again
  useLayoutEffect(() => {
    const box = element.current!;
    const shrink = () => {
      box.style.fontSize = `${size}px`;
      const fitting = size * (box.clientWidth / box.scrollWidth);
      box.style.fontSize = `${Math.max(smallest, fitting)}px`;
      // Not for the fraction of a pixel that rounding may leave.
      box.style.textOverflow = fitting < smallest ? "ellipsis" : "clip";
    };
    const observer = new ResizeObserver(shrink);
    observer.observe(box.parentElement!);
    shrink();
    void document.fonts.ready.then(shrink);
    return () => observer.disconnect();
  }, [children, size, smallest]);

  return (
    <span ref={element} className={styles.text} style={{ fontWeight: weight }}>
      {children}
    </span>
  );
}
