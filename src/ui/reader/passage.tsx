import type { ReactNode } from "react";
import { Excerpt } from "../controls/excerpt";
import type { FontSettings } from "../font_settings/font_settings";
import { fontStyle } from "../font_settings/font_style";
import styles from "./passage.module.css";

interface PassageProps {
  arabicText: string;
  arabicFont: FontSettings;
  /** In place of the colour that the user has chosen. */
  arabicColor?: string;
  /** It belongs to a text with signs of pauses, as the Quran has them. */
  hasPauses?: boolean;
  centered?: boolean;
  /** After the last word: a `PassageSign`. */
  sign?: ReactNode;
  translation?: string;
  exegesis?: string;
  /** How many lines of the exegesis are shown. */
  exegesisLines?: number;
  /** Opens the whole exegesis. */
  onShowExegesis?: () => unknown;
  /** Of the translation and the exegesis. */
  font: FontSettings;
  /** Stands over the text. */
  children?: ReactNode;
}

/** Signs with a space of their own in the middle of a word: it is none between words. */
const signsInWord = /(\u00a0\p{M}+)/u;

/** Some fonts put the signs of pauses high: in a lower line these would stand nearer to the words above it. */
const pausedLineHeights: Readonly<Record<string, number>> = { Neirizi: 3.6, NaskhQurani: 3.4 };

export const hasPauseSigns = (arabicText: string): boolean => /[\u06d6-\u06dc]/.test(arabicText);

/** A piece of an Arabic text that is read, with its translation and what is said about it. */
export function Passage({
  arabicText,
  arabicFont,
  arabicColor,
  hasPauses = false,
  centered,
  sign,
  translation,
  exegesis,
  exegesisLines = 3,
  onShowExegesis = () => {},
  font,
  children,
}: PassageProps) {
  return (
    <article
      className={styles.passage}
      data-text-palette={arabicFont.palette}
      data-centered={centered || undefined}
    >
      {children}
      {arabicText && (
        <p
          className={styles.arabic}
          lang="ar"
          dir="rtl"
          style={{
            ...fontStyle(arabicFont),
            lineHeight: hasPauses ? (pausedLineHeights[arabicFont.fontFamily] ?? 2.9) : 2.2,
            color: arabicColor,
          }}
        >
          {arabicText.split(signsInWord).map((part, place) =>
            place % 2 === 0 ? (
              part
            ) : (
              <span key={place} className={styles.inWord}>
                {part}
              </span>
            ),
          )}
          {/* The blank is gone where the sign begins a line. */}
          {sign && <> {sign}</>}
        </p>
      )}
      {translation && (
        <p className={styles.translation} style={fontStyle(font)}>
          {translation}
        </p>
      )}
      {exegesis && (
        <div className={styles.exegesis}>
          <Excerpt lines={exegesisLines} style={fontStyle(font)} onMore={onShowExegesis}>
            {exegesis}
          </Excerpt>
        </div>
      )}
    </article>
  );
}

/** The number of a passage and what belongs to it, after its last word. */
export const PassageSign = ({ children }: { children: ReactNode }) => (
  <span className={styles.sign}>{children}</span>
);
