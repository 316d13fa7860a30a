import { useCallback, useMemo } from "react";
import { reportCaughtError } from "../../../core/logging/error_reporting";
import { ReaderText } from "../../../ui/reader/reader_text";
import { ReadingBar } from "../../../ui/reader/reading_bar";
import { useReading } from "../../../ui/reader/use_reading";
import { saveQuranLastPlace } from "../records/quran_last_seen";
import type { QuranVerse } from "../records/quran_verse";
import { findMarker } from "./find_marker";
import type { QuranLook } from "./quran_look";
import type { QuranReaderContent } from "./quran_reader_holder";
import { rememberPageOfSura } from "./quran_sura_pages";
import { VerseRow } from "./verse_row";

const verseKey = ({ id }: QuranVerse) => id;

/** The verses of a place, in pages or one after the other. */
export function QuranText({ content, look }: { content: QuranReaderContent; look: QuranLook }) {
  const { location, verses, start, exegeses } = content;
  const hasPages = look.pageView === "PageByPage";
  const pages = useMemo(() => (hasPages ? content.pages : [verses]), [hasPages, content, verses]);
  const reading = useReading(pages, start, (place) =>
    saveQuranLastPlace(location, place).catch(reportCaughtError),
  );

  const explained = useMemo(() => {
    const chosen = exegeses.filter(({ exegete }) => exegete === look.exegete);
    return new Map(chosen.map(({ verse, description }) => [verse, description]));
  }, [exegeses, look.exegete]);
  const renderRow = useCallback(
    (verse: QuranVerse, before: QuranVerse | undefined) => (
      <VerseRow
        verse={verse}
        opensSura={verse.number <= 1 && verse.sura !== before?.sura}
        marker={findMarker(verse, before, location)}
        look={look}
        exegesis={explained.get(verse.id)}
      />
    ),
    [location, look, explained],
  );

  const settle = (page: number) => {
    if (location.kind !== "sura") return;
    rememberPageOfSura(location.number, pages[page]![0]!.page).catch(reportCaughtError);
  };
  return (
    <>
      <ReaderText reading={reading} pages={pages} rowKey={verseKey} renderRow={renderRow} onSettle={settle} />
      <ReadingBar reading={reading} hasPages={hasPages} />
    </>
  );
}
