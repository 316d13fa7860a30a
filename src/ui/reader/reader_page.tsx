import {
  type Key,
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

/** One page of a text, which scrolls for itself. */
export function ReaderPage<Row>({ reading, page, rows, rowKey, renderRow }: ReaderPageProps<Row>) {
  const scroller = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => reading.connect(page, scroller.current!), [reading, page]);

  // Hundreds of rows take their time: those in sight come first.
  const [isSeen, setSeen] = useState(false);
  useEffect(() => void nextPaint().then(() => startTransition(() => setSeen(true))), []);
  const deferred = useDeferredValue(renderRow);
  const renderLater = isSeen ? deferred : null;
  const top = reading.rowInSight(page);
  const drawn = rows.map((row, place) => {
    const isBelow = top === undefined || place > top + rowsBelow;
    const render = isBelow || place < top - rowsAbove ? renderLater : renderRow;
    if (!render && isBelow) return null;
    return (
      <div key={rowKey(row)} className={styles.row}>
        {render?.(row, rows[place - 1])}
      </div>
    );
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: the rows may have other heights now
  useLayoutEffect(reading.restorePlace, [renderRow, renderLater]);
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
      <div className={styles.rows} data-unfinished={renderLater === null || undefined}>
        {drawn}
      </div>
    </div>
  );
}
