import { type Key, type ReactNode, useCallback, useEffect, useLayoutEffect, useRef } from "react";
import { Pager } from "../lists/pager";
import { useHolderState } from "../screen/use_holder";
import styles from "./reader_text.module.css";
import type { ReadingHolder } from "./reading_holder";

interface ReaderTextProps<Row> {
  /** From `useReading`, with the same pages. */
  reading: ReadingHolder;
  pages: readonly (readonly Row[])[];
  rowKey: (row: Row) => Key;
  /** Is given the row before it on its page as well. A new function draws all rows again, and the text keeps its place. */
  renderRow: (row: Row, before: Row | undefined) => ReactNode;
  /** It has come to rest on another page. */
  onSettle?: (page: number) => void;
}

/** A text that is read for long: one that scrolls from its beginning to its end, or pages that a finger turns. */
export function ReaderText<Row>({ reading, pages, rowKey, renderRow, onSettle }: ReaderTextProps<Row>) {
  const { page } = useHolderState(reading);
  const renderPage = useCallback(
    (page: number) => (
      <Page reading={reading} page={page}>
        {pages[page]!.map((row, place, rows) => (
          <div key={rowKey(row)} className={styles.row}>
            {renderRow(row, rows[place - 1])}
          </div>
        ))}
      </Page>
    ),
    [reading, pages, rowKey, renderRow],
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: the rows may have other heights now
  useLayoutEffect(reading.restorePlace, [renderPage]);
  useEffect(() => {
    document.fonts.addEventListener("loadingdone", reading.restorePlace);
    return () => document.fonts.removeEventListener("loadingdone", reading.restorePlace);
  }, [reading]);

  return (
    <div className={styles.text}>
      {pages.length === 1 ? (
        renderPage(0)
      ) : (
        <Pager
          count={pages.length}
          selected={page}
          onSelect={(selected) => reading.goToPage(selected)}
          onSettle={onSettle}
          renderPage={renderPage}
        />
      )}
    </div>
  );
}

function Page({ reading, page, children }: { reading: ReadingHolder; page: number; children: ReactNode }) {
  const scroller = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => reading.connect(page, scroller.current!), [reading, page]);
  useEffect(() => {
    const resizes = new ResizeObserver(reading.restorePlace);
    resizes.observe(scroller.current!);
    return () => resizes.disconnect();
  }, [reading]);
  return (
    <div ref={scroller} className={styles.page}>
      <div className={styles.rows}>{children}</div>
    </div>
  );
}
