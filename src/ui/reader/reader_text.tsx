import { useCallback } from "react";
import { Pager } from "../lists/pager";
import { useHolderState } from "../screen/use_holder";
import { ReaderPage, type RowsOfText } from "./reader_page";
import styles from "./reader_text.module.css";

interface ReaderTextProps<Row> extends RowsOfText<Row> {
  pages: readonly (readonly Row[])[];
  /** It has come to rest on another page. */
  onSettle?: (page: number) => void;
  /** A finger ends the scrolling by itself. Otherwise it only holds the text for as long as it lies on it. */
  stopsWhenTouched?: boolean;
}

/** A text that is read for long: one that scrolls from its beginning to its end, or pages that a finger turns. */
export function ReaderText<Row>({
  reading,
  pages,
  rowKey,
  renderRow,
  onSettle,
  stopsWhenTouched,
}: ReaderTextProps<Row>) {
  const { page } = useHolderState(reading);
  const renderPage = useCallback(
    (page: number) => (
      <ReaderPage reading={reading} page={page} rows={pages[page]!} rowKey={rowKey} renderRow={renderRow} />
    ),
    [reading, pages, rowKey, renderRow],
  );
  const stop = () => {
    if (reading.state.autoScrolls) reading.stopAutoScroll();
  };
  return (
    <div className={styles.text} onTouchStart={stopsWhenTouched ? stop : undefined}>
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
