import { memo } from "react";
import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { Pressable } from "../../../ui/controls/pressable";
import { showToastMessage } from "../../../ui/feedback/toast";
import { fontStyle } from "../../../ui/font_settings/font_style";
import { Excerpt } from "../../../ui/reader/excerpt";
import type { QuranLocation } from "../records/quran_location";
import type { QuranVerse } from "../records/quran_verse";
import { MarkButton } from "./mark_button";
import { MarkerChip } from "./marker_chip";
import type { QuranLook } from "./quran_look";
import { showImamVerseDescription, showVerseExegesis } from "./show_quran_texts";
import { SuraTitleBanner } from "./sura_title_banner";
import styles from "./verse_row.module.css";

interface VerseRowProps {
  verse: QuranVerse;
  opensSura: boolean;
  /** The part of the Quran that begins with the verse. */
  marker?: QuranLocation;
  look: QuranLook;
  exegesis?: string;
}

/** A verse with its translation and its exegesis. */
export const VerseRow = memo(({ verse, opensSura, marker, look, exegesis }: VerseRowProps) => {
  const { arabicFont, translationFont, showsTranslation, showsExegesis } = look;
  const { number, isMahdavi } = verse;
  const translationStyle = fontStyle({ ...translationFont, fontSize: translationFont.fontSize - 3 });
  return (
    <article
      className={styles.verse}
      data-text-palette={arabicFont.palette}
      data-opening={number === 0 || undefined}
    >
      {marker && <MarkerChip {...marker} />}
      {opensSura && <SuraTitleBanner name={verse.suraName} font={arabicFont} />}
      <p
        className={styles.arabic}
        lang="ar"
        dir="rtl"
        style={fontStyle(arabicFont)}
        data-mahdavi={isMahdavi || undefined}
      >
        {verse.arabicText}
        {number > 0 && <VerseSign verse={verse} />}
      </p>
      {showsTranslation && verse.persianText && (
        <p className={styles.translation} style={translationStyle}>
          {verse.persianText}
        </p>
      )}
      {showsExegesis && exegesis && (
        <div className={styles.exegesis}>
          <Excerpt
            lines={3}
            style={translationStyle}
            onMore={() => showVerseExegesis(verse, exegesis, translationFont.fontFamily)}
          >
            {exegesis}
          </Excerpt>
        </div>
      )}
    </article>
  );
});

/** Stands after the last word. */
function VerseSign({ verse }: { verse: QuranVerse }) {
  const { id, number, isMahdavi, mahdaviDescription } = verse;
  const explain = () =>
    mahdaviDescription ? showImamVerseDescription(verse) : showToastMessage(text("without_description"));
  return (
    <span className={styles.sign}>
      <MarkButton mark={{ kind: "verse", number: id }} className={styles.number}>
        <Icon name={isMahdavi ? "mahdavi_icon" : "prayer_logo"} size={14} color="var(--accent-teal)" />
        {number}
      </MarkButton>
      {isMahdavi && (
        <Pressable className={styles.explain} aria-label={text("mahdavi_description")} onPress={explain}>
          <Icon name="info_circle" size={16} />
        </Pressable>
      )}
    </span>
  );
}
