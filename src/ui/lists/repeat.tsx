import type { ReactNode } from "react";
import styles from "./repeat.module.css";

interface RepeatProps {
  count: number;
  children: ReactNode;
  columns?: number;
  gap?: number;
  columnGap?: number;
  /** One beside the other, in a strip of this height. */
  stripHeight?: number;
  /** Makes them stand where a list with this space at its sides begins. */
  inset?: number;
  /** Space around them, as in CSS. */
  padding?: string;
}

/** The same placeholder several times, in the places of the items that will come. It takes no part in scrolling. */
export function Repeat({
  count,
  children,
  columns = 1,
  gap = 0,
  columnGap = gap,
  stripHeight,
  inset,
  padding = inset !== undefined ? `var(--list-start, 5px) ${inset}px` : undefined,
}: RepeatProps) {
  const across = stripHeight !== undefined;
  return (
    <div
      className={styles.items}
      data-across={across || undefined}
      style={{
        gridTemplateColumns: across ? undefined : `repeat(${columns}, minmax(0, 1fr))`,
        height: stripHeight,
        rowGap: gap,
        columnGap,
        padding,
      }}
    >
      {Array.from({ length: count }, (_, place) => (
        <div key={place}>{children}</div>
      ))}
    </div>
  );
}
