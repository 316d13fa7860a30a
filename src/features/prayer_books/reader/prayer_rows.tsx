import { useCallback, useMemo } from "react";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { hasPauseSigns } from "../../../ui/reader/passage";
import { ReaderText } from "../../../ui/reader/reader_text";
import { ReadingBar } from "../../../ui/reader/reading_bar";
import { useReading } from "../../../ui/reader/use_reading";
import type { PrayerKind } from "../records/prayer_kind";
import { savePrayerPlace } from "../records/prayer_last_seen";
import type { PrayerRow } from "../records/prayer_text";
import { PassageRow } from "./passage_row";
import type { PrayerLook } from "./prayer_look";
import type { PrayerReaderContent } from "./prayer_reader_holder";
import { splitIntoPages } from "./split_into_pages";

const rowKey = ({ kind, id, weight }: PrayerRow) => `${kind} ${id} ${weight}`;

interface PrayerRowsProps {
  kind: PrayerKind;
  content: PrayerReaderContent;
  look: PrayerLook;
}

/** The passages of a text, in pages or one after the other. */
export function PrayerRows({ kind, content: { id, rows, start }, look }: PrayerRowsProps) {
  const hasPages = look.pageView === "PageByPage";
  const pages = useMemo(() => (hasPages ? splitIntoPages(rows) : [rows]), [hasPages, rows]);
  // A prayer that was finished begins anew the next time.
  const reading = useReading(pages, start, (place, isReadToEnd) =>
    savePrayerPlace(kind, id, isReadToEnd ? 0 : place).catch(handleGlobalException),
  );
  const hasPauses = useMemo(() => rows.some(({ arabicText }) => hasPauseSigns(arabicText)), [rows]);
  const renderRow = useCallback(
    (row: PrayerRow) => <PassageRow row={row} look={look} hasPauses={hasPauses} />,
    [look, hasPauses],
  );
  return (
    <>
      <ReaderText
        reading={reading}
        pages={pages}
        rowKey={rowKey}
        renderRow={renderRow}
        stopsWhenTouched={!hasPages}
      />
      <ReadingBar reading={reading} hasPages={hasPages} scrollsOnBackwards />
    </>
  );
}
