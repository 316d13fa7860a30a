import { useVirtualizer, type VirtualItem } from "@tanstack/react-virtual";
import {
  type CSSProperties,
  type Key,
  memo,
  type ReactNode,
  type Ref,
  type RefObject,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from "react";
import { PullToRefresh } from "./pull_to_refresh";
import styles from "./virtual_rows.module.css";

export interface ListHandle {
  scrollToStart: (behavior?: "smooth") => void;
  scrollToEnd: (behavior?: "smooth") => void;
  /** Whether the user has not scrolled away from the start. */
  isAtStart: () => boolean;
}

/** How high the rows of a list turned out to be. */
export type RowHeights = VirtualItem[];

export interface VirtualRowsProps<Item> {
  ref?: Ref<ListHandle>;
  items: readonly Item[];
  itemKey: (item: Item, index: number) => Key;
  renderItem: (item: Item, index: number) => ReactNode;
  /** Space between the rows. */
  gap?: number;
  /**
   * How many items stand side by side; a short last row keeps the columns. With a large page zoom there are two at most,
   * for names have no room in three.
   */
  columns?: number;
  columnGap?: number;
  /** Space at the sides of the rows; header and footer have their own. */
  inset?: number;
  /** About how high a row is, before it has been drawn. */
  rowHeight?: number;
  /** For a list that is taken away and drawn again: keeps what it has measured, so that its places stay. */
  heights?: RefObject<RowHeights>;
  /** Shown between each two rows. */
  separator?: ReactNode;
  header?: ReactNode;
  footer?: ReactNode;
  /** The newest item is the last one, as in a conversation: the list opens at its end and stays there. */
  fromEnd?: boolean;
  /** The place of the item that is in view when the list opens. */
  startAt?: number;
  /** What the list is called by a screen reader. */
  label?: string;
  /** 0 for rows that hold nothing for the keyboard, which then scrolls the list itself. */
  tabIndex?: 0;
  /** Makes the list one that can be pulled down to load it again. */
  onRefresh?: () => Promise<void>;
  /** Called when at most 92 px lie below the view: after the user's scrolling, or as the rows are too few. */
  onNearEnd?: (scrolled: boolean) => void;
}

/** How far below the start of what is scrolled an element lies, wherever an animation draws it. */
function topWithin(scroller: HTMLElement, element: HTMLElement): number {
  const parent = element.offsetParent as HTMLElement | null;
  return element.offsetTop + (parent && parent !== scroller ? topWithin(scroller, parent) : 0);
}

/**
 * A scrolling list that draws only the rows in view. Screens use `List` and `PagedList`. In what is marked with
 * `data-scrolls-lists` it takes the height of its rows and moves with what stands around it.
 */
export function VirtualRows<Item>({
  ref,
  items,
  itemKey,
  renderItem,
  gap = 0,
  columns: mostColumns = 1,
  columnGap = 0,
  inset = 0,
  rowHeight = 80,
  heights,
  separator,
  header,
  footer,
  fromEnd = false,
  startAt,
  label,
  tabIndex,
  onRefresh,
  onNearEnd,
}: VirtualRowsProps<Item>) {
  const list = useRef<HTMLDivElement>(null);
  const headerBox = useRef<HTMLDivElement>(null);
  const end = useRef<HTMLDivElement>(null);
  /** The list itself, or the sheet or dialog that it stands in. */
  const [scroller, setScroller] = useState<HTMLElement | null>(null);
  const [rowsTop, setRowsTop] = useState(0);
  const columns = mostColumns > 2 && matchMedia("(width < 280px)").matches ? 2 : mostColumns;
  const rowCount = Math.ceil(items.length / columns);

  useLayoutEffect(() => {
    const scroller = list.current!.closest<HTMLElement>("[data-scrolls-lists]") ?? list.current!;
    const header = headerBox.current!;
    const measure = () => setRowsTop(topWithin(scroller, header) + header.offsetHeight);
    setScroller(scroller);
    measure();
    const observer = new ResizeObserver(measure);
    for (let box: HTMLElement = header; box !== scroller; box = box.parentElement!) observer.observe(box);
    return () => observer.disconnect();
  }, []);

  const virtualizer = useVirtualizer({
    count: rowCount,
    getScrollElement: () => scroller,
    estimateSize: () => rowHeight,
    getItemKey: (row) => itemKey(items[row * columns]!, row * columns),
    gap,
    scrollMargin: rowsTop,
    // Shows a little of what comes before the item that was scrolled to.
    scrollPaddingStart: 60,
    overscan: 6,
    initialMeasurementsCache: heights?.current,
    directDomUpdates: true,
    useFlushSync: false,
    ...(fromEnd && { anchorTo: "end", followOnAppend: true }),
  });

  useLayoutEffect(
    () => () => {
      if (heights) heights.current = virtualizer.takeSnapshot();
    },
    [heights, virtualizer],
  );

  /** Scrolls only when the item isn't in view. */
  const scrollToItem = (index: number) => {
    const row = Math.floor(index / columns);
    const isInView = virtualizer.getOffsetForIndex(row)?.[1] === "auto";
    if (!isInView) virtualizer.scrollToIndex(row, { align: "start" });
  };
  useImperativeHandle(ref, () => ({
    scrollToStart: (behavior) => virtualizer.scrollToOffset(0, { behavior }),
    scrollToEnd: (behavior) => virtualizer.scrollToEnd({ behavior }),
    isAtStart: () => !scroller || scroller.scrollTop < 1,
  }));

  const hasOpened = useRef(false);
  useLayoutEffect(() => {
    if (hasOpened.current || rowCount === 0 || !scroller) return;
    hasOpened.current = true;
    if (startAt !== undefined) scrollToItem(startAt);
    else if (fromEnd) virtualizer.scrollToEnd();
  });

  // What comes in the place of all rows, such as the list in another order, is seen from its start.
  const isEmpty = rowCount === 0;
  useLayoutEffect(() => {
    if (isEmpty && scroller === list.current) scroller!.scrollTop = 0;
  }, [isEmpty, scroller]);

  // The keyboard and what else takes room from the list leave its end in view.
  useEffect(() => {
    if (!fromEnd || !scroller) return;
    let height = scroller.clientHeight;
    const observer = new ResizeObserver(() => {
      const lost = height - scroller.clientHeight;
      height -= lost;
      const below = scroller.scrollHeight - scroller.scrollTop - height;
      if (lost > 0 && below < lost + 2) scroller.scrollTop = scroller.scrollHeight;
    });
    observer.observe(scroller);
    return () => observer.disconnect();
  }, [fromEnd, scroller]);

  const askForMore = useEffectEvent((isScrolling: boolean) => onNearEnd?.(isScrolling));
  // Observed anew for each new page, so that rows that still do not fill the view ask again.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the items decide when to look again
  useEffect(() => {
    if (!scroller) return;
    let isNearEnd = false;
    const observer = new IntersectionObserver(
      ([entry]) => {
        isNearEnd = entry!.isIntersecting;
        if (isNearEnd) askForMore(false);
      },
      { root: scroller, rootMargin: "0px 0px 92px 0px" },
    );
    const onScroll = () => {
      if (isNearEnd && virtualizer.scrollDirection === "forward") askForMore(true);
    };
    observer.observe(end.current!);
    scroller.addEventListener("scroll", onScroll, { passive: true });
    return () => {
      observer.disconnect();
      scroller.removeEventListener("scroll", onScroll);
    };
  }, [items, scroller]);

  const scrollsItself = scroller !== null && scroller === list.current;
  const measures = {
    marginInline: inset,
    "--columns": columns,
    "--column-gap": `${columnGap}px`,
  } as CSSProperties;
  return (
    <div ref={list} className={styles.list} tabIndex={tabIndex} data-scrolls={scrollsItself || undefined}>
      {onRefresh && scroller && <PullToRefresh scroller={scroller} onRefresh={onRefresh} />}
      <div ref={headerBox}>{header}</div>
      <ul
        ref={virtualizer.containerRef}
        className={styles.rows}
        style={measures}
        aria-label={label}
        hidden={rowCount === 0}
      >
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
