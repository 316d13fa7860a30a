import {
  Children,
  type CSSProperties,
  type ReactNode,
  type Ref,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
} from "react";
import styles from "./strip.module.css";

interface StripProps {
  /** An `li` for each item. */
  children: ReactNode;
  gap?: number;
  /** Space before the first item and after the last one. */
  edge?: number;
  /** Space above and below, for focus rings and for badges on corners. */
  room?: number;
  /** As in CSS; without it, each item is as wide as what it holds. */
  itemWidth?: number | string;
  /** So many fill the width; where there are more, half of the next one shows. `itemWidth` is then their greatest. */
  fits?: number;
  /** The place of the chosen item, which is kept in view. */
  selected?: number;
  /** Comes to rest at the start of an item. */
  snaps?: boolean;
  /** What a screen reader calls the strip. */
  label?: string;
  /** 0 for items that hold nothing for the keyboard, which then moves the strip itself. */
  tabIndex?: 0;
  ref?: Ref<HTMLUListElement>;
}

/** Items side by side, which a finger moves: a row that goes on beyond the screen. */
export function Strip({
  children,
  gap = 10,
  edge = 22,
  room = 5,
  itemWidth,
  fits,
  selected,
  snaps,
  label,
  tabIndex,
  ref,
}: StripProps) {
  const strip = useRef<HTMLUListElement>(null);
  useImperativeHandle(ref, () => strip.current!);

  const hasSelected = useRef(false);
  useLayoutEffect(() => {
    if (selected === undefined) return;
    bringToMiddle(strip.current!, selected, hasSelected.current);
    hasSelected.current = true;
  }, [selected]);

  let width = typeof itemWidth === "number" ? `${itemWidth}px` : (itemWidth ?? "auto");
  if (fits) {
    const filling =
      Children.count(children) > fits
        ? `(100% + ${edge - fits * gap}px) / ${fits + 0.5}`
        : `(100% - ${(fits - 1) * gap}px) / ${fits}`;
    width = itemWidth ? `min(${width}, ${filling})` : `calc(${filling})`;
  }
  const style = { gap, padding: `${room}px ${edge}px`, scrollPaddingInline: edge, "--item-width": width };
  return (
    <ul
      ref={strip}
      className={styles.strip}
      data-snaps={snaps || undefined}
      style={style as CSSProperties}
      aria-label={label}
      tabIndex={tabIndex}
    >
      {children}
    </ul>
  );
}

function bringToMiddle(strip: HTMLElement, place: number, smoothly: boolean): void {
  const item = strip.children[place] as HTMLElement | undefined;
  if (!item) return;
  // Also from right to left, where places and scrolling both count down from 0.
  const left = item.offsetLeft - (strip.clientWidth - item.offsetWidth) / 2;
  strip.scrollTo({ left, behavior: smoothly ? "smooth" : "instant" });
}
