import { useCallback, useEffect, useEffectEvent, useMemo } from "react";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { OutsideFullScreen } from "../../../ui/reader/reader_screen";
import { ReaderText } from "../../../ui/reader/reader_text";
import { ReadingBar } from "../../../ui/reader/reading_bar";
import { useReading } from "../../../ui/reader/use_reading";
import { saveQuranLastPlace } from "../records/quran_last_seen";
import { isOfWholePlace } from "../records/quran_recitation";
import type { QuranVerse } from "../records/quran_verse";
import type { QuranAudioHolder } from "./audio/quran_audio_holder";
import { QuranPlayerBar } from "./audio/quran_player_bar";
import { findMarker } from "./find_marker";
import type { QuranLook } from "./quran_look";
import type { QuranReaderContent } from "./quran_reader_holder";
import { rememberPageOfSura } from "./quran_sura_pages";
import { VerseRow } from "./verse_row";

const verseKey = ({ id }: QuranVerse) => id;

interface QuranTextProps {
  content: QuranReaderContent;
  look: QuranLook;
  audio: QuranAudioHolder;
  /** Shows the place after this one. */
  onGoOn: () => void;
}

/** The verses of a place, in pages or one after the other, under the player of their recitation. */
export function QuranText({ content, look, audio, onGoOn }: QuranTextProps) {
  const { location, verses, start, exegeses } = content;
  const hasPages = look.pageView === "PageByPage";
  const pages = useMemo(() => (hasPages ? content.pages : [verses]), [hasPages, content, verses]);
  const reading = useReading(pages, start, (place) =>
    saveQuranLastPlace(location, place).catch(handleGlobalException),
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

  const showPage = (page: number) => {
    audio.showPage(content, page);
    if (location.kind !== "sura") return;
    rememberPageOfSura(location.number, pages[page]![0]!.page).catch(handleGlobalException);
  };
  const goOn = () => {
    const next = reading.state.page + 1;
    const { chosen } = audio.state;
    if (!chosen || isOfWholePlace(chosen) || next === pages.length) return onGoOn();
    reading.goToPage(next);
    // While the phone is locked, no page comes to rest.
    showPage(next);
  };
  const begin = useEffectEvent(() => {
    if (audio.showPage(content, hasPages ? reading.state.page : undefined)) goOn();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each text begins once
  useEffect(() => begin(), [audio, content, hasPages, reading]);
  return (
    <>
      <OutsideFullScreen>
        <QuranPlayerBar audio={audio} onNext={goOn} />
      </OutsideFullScreen>
      <ReaderText
        reading={reading}
        pages={pages}
        rowKey={verseKey}
        renderRow={renderRow}
        onSettle={showPage}
      />
      <ReadingBar reading={reading} hasPages={hasPages} />
    </>
  );
}
