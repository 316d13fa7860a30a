import { useVirtualizer } from "@tanstack/react-virtual";
import {
  type CSSProperties,
  type Key,
  memo,
  type ReactNode,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
} from "react";
import { PullToRefresh } from "./pull_to_refresh";
import styles from "./virtual_rows.module.css";

export interface VirtualRowsProps<Item> {
  items: readonly Item[];
  itemKey: (item: Item, index: number) => Key;
  renderItem: (item: Item, index: number) => ReactNode;
  /** Space between the rows. */
  gap?: number;
  /** How many items stand side by side; a short last row keeps the columns. */
  columns?: number;
  columnGap?: number;
  /** Space at the sides of the rows; header and footer have their own. */
  inset?: number;
  /** About how high a row is, before it has been drawn. */
  rowHeight?: number;
  /** Shown between each two rows. */
  separator?: ReactNode;
  header?: ReactNode;
  footer?: ReactNode;
  /** The newest item is the last one, as in a conversation: the list opens at its end and stays there. */
  fromEnd?: boolean;
  /** What the list is called by a screen reader. */
  label?: string;
  /** Makes the list one that can be pulled down to load it again. */
  onRefresh?: () => Promise<void>;
  /** Called when at most 92 px lie below the view: after the user's scrolling, or as the rows are too few. */
  onNearEnd?: (scrolled: boolean) => void;
}

/** A scrolling list that draws only the rows in view. Screens use `List` and `PagedList`. */
export function VirtualRows<Item>({
  items,
  itemKey,
  renderItem,
  gap = 0,
  columns = 1,
  columnGap = 0,
  inset = 0,
  rowHeight = 80,
  separator,
  header,
  footer,
  fromEnd = false,
  label,
  onRefresh,
  onNearEnd,
}: VirtualRowsProps<Item>) {
  const scroller = useRef<HTMLDivElement>(null);
  const headerBox = useRef<HTMLDivElement>(null);
  const end = useRef<HTMLDivElement>(null);
  const [headerHeight, setHeaderHeight] = useState(0);
  const rowCount = Math.ceil(items.length / columns);

  useLayoutEffect(() => {
    const box = headerBox.current!;
    const measure = () => setHeaderHeight(box.offsetHeight);
    measure();
    const observer = new ResizeObserver(measure);
    observer.observe(box);
    return () => observer.disconnect();
  }, []);

  const virtualizer = useVirtualizer({
    count: rowCount,
    getScrollElement: () => scroller.current,
    estimateSize: () => rowHeight,
    getItemKey: (row) => itemKey(items[row * columns]!, row * columns),
    gap,
    scrollMargin: headerHeight,
    overscan: 6,
    directDomUpdates: true,
    useFlushSync: false,
    ...(fromEnd && { anchorTo: "end", followOnAppend: true }),
  });

  const openedAtEnd = useRef(false);
  useLayoutEffect(() => {
    if (!fromEnd || openedAtEnd.current || rowCount === 0) return;
    openedAtEnd.current = true;
    virtualizer.scrollToEnd();
  });

  const askForMore = useRef(onNearEnd);
  askForMore.current = onNearEnd;
  const isNearEnd = useRef(false);
  // Observed anew for each new page, so that rows that still do not fill the view ask again.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the items decide when to look again
  useEffect(() => {
    const observer = new IntersectionObserver(
      ([entry]) => {
        isNearEnd.current = entry!.isIntersecting;
        if (isNearEnd.current) askForMore.current?.(false);
      },
      { root: scroller.current, rootMargin: "0px 0px 92px 0px" },
    );
    observer.observe(end.current!);
    return () => observer.disconnect();
  }, [items]);
  const onScroll = () => {
    if (isNearEnd.current && virtualizer.scrollDirection === "forward") askForMore.current?.(true);
  };

  const measures = {
    marginInline: inset,
    "--columns": columns,
    "--column-gap": `${columnGap}px`,
  } as CSSProperties;
  return (
    <div ref={scroller} className={styles.scroller} onScroll={onNearEnd && onScroll}>
      {onRefresh && <PullToRefresh scroller={scroller} onRefresh={onRefresh} />}
      <div ref={headerBox}>{header}</div>
      <ul ref={virtualizer.containerRef} className={styles.rows} style={measures} aria-label={label}>
        {virtualizer.getVirtualItems().map(({ key, index: row }) => (
          <li
            key={key}
            ref={virtualizer.measureElement}
            data-index={row}
            className={styles.row}
            aria-setsize={rowCount}
            aria-posinset={row + 1}
          >
            {columns === 1 ? (
              <Cell item={items[row]!} index={row} renderItem={renderItem} />
            ) : (
              <div className={styles.cells}>
                {items.slice(row * columns, (row + 1) * columns).map((item, place) => {
                  const index = row * columns + place;
                  return (
                    <Cell key={itemKey(item, index)} item={item} index={index} renderItem={renderItem} />
                  );
                })}
              </div>
            )}
            {row < rowCount - 1 && separator}
          </li>
        ))}
      </ul>
      <div className={styles.footer}>{footer}</div>
      <div ref={end} />
    </div>
  );
}

interface CellProps<Item> {
  item: Item;
  index: number;
  renderItem: (item: Item, index: number) => ReactNode;
}

/** Scrolling draws the list again, but not the items that were in view before. */
const Cell = memo(({ item, index, renderItem }: CellProps<unknown>) => renderItem(item, index)) as <Item>(
  props: CellProps<Item>,
) => ReactNode;
