import {
  type Key,
  memo,
  type ReactNode,
  startTransition,
  useDeferredValue,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
} from "react";
import { nextPaint } from "../screen/next_paint";
import styles from "./reader_text.module.css";
import type { ReadingHolder } from "./reading_holder";

export interface RowsOfText<Row> {
  /** From `useReading`, with the same pages. */
  reading: ReadingHolder;
  rowKey: (row: Row) => Key;
  /** Is given the row before it on its page as well. A new function draws all rows again, and the text keeps its place. */
  renderRow: (row: Row, before: Row | undefined) => ReactNode;
}

interface ReaderPageProps<Row> extends RowsOfText<Row> {
  page: number;
  rows: readonly Row[];
}

/** More than fit on a screen, and some above it. */
const rowsAbove = 1;
const rowsBelow = 8;
/** How many come at a time above and below those: hundreds at once would hold a finger up. */
const rowsAtOnce = 30;

/** One page of a text, which scrolls for itself. */
export function ReaderPage<Row>({ reading, page, rows, rowKey, renderRow }: ReaderPageProps<Row>) {
  const scroller = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => reading.connect(page, scroller.current!), [reading, page]);

  const top = reading.rowInSight(page);
  const [start] = useState(top ?? 0);
  const [reach, setReach] = useState(0);
  const isUnfinished = reach < rows.length;
  useEffect(() => {
    if (isUnfinished) void nextPaint().then(() => startTransition(() => setReach(reach + rowsAtOnce)));
  }, [reach, isUnfinished]);
  const renderLater = useDeferredValue(renderRow);
  const drawn = rows.map((row, place) => {
    const isInSight = top !== undefined && place >= top - rowsAbove && place <= top + rowsBelow;
    const isReached = reach > 0 && Math.abs(place - start) <= reach + rowsBelow;
    if (!isInSight && !isReached && place >= start) return null;
    const render = isInSight ? renderRow : isReached ? renderLater : undefined;
    return <PageRow key={rowKey(row)} row={row} before={rows[place - 1]} render={render} />;
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: the rows may have other heights now
  useLayoutEffect(reading.restorePlace, [renderRow, renderLater, reach]);
  useEffect(() => {
    const resizes = new ResizeObserver(reading.restorePlace);
    resizes.observe(scroller.current!);
    document.fonts.addEventListener("loadingdone", reading.restorePlace);
    return () => {
      resizes.disconnect();
      document.fonts.removeEventListener("loadingdone", reading.restorePlace);
    };
  }, [reading]);

  return (
    // biome-ignore lint/a11y/noNoninteractiveTabindex: the keyboard scrolls it
    <div ref={scroller} className={styles.page} tabIndex={0}>
      <div className={styles.rows} data-unfinished={isUnfinished || undefined}>
        {drawn}
      </div>
    </div>
  );
}

interface PageRowProps<Row> {
  row: Row;
  before: Row | undefined;
  /** Left out for one that only keeps its place. */
  render: RowsOfText<Row>["renderRow"] | undefined;
}

const PageRow = memo(({ row, before, render }: PageRowProps<unknown>) => (
  <div className={styles.row}>{render?.(row, before)}</div>
)) as <Row>(props: PageRowProps<Row>) => ReactNode;
