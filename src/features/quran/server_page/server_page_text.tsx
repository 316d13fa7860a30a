import type { UIEventHandler } from "react";
import { Icon } from "../../../ui/controls/icon";
import { Passage, PassageSign } from "../../../ui/reader/passage";
import type { PassageFonts } from "../../../ui/reader/use_reader_look";
import styles from "./server_page_text.module.css";
import type { ServerPageVerse } from "./server_quran_page";

interface ServerPageTextProps {
  verses: readonly ServerPageVerse[];
  fonts: PassageFonts;
  onScroll?: UIEventHandler;
}

/** The verses of a page with their translation. */
export const ServerPageText = ({
  verses,
  fonts: { arabicFont, translationFont },
  onScroll,
}: ServerPageTextProps) => (
  // biome-ignore lint/a11y/noNoninteractiveTabindex: the keyboard scrolls it
  <div className={styles.text} tabIndex={0} onScroll={onScroll}>
    {verses.map(({ id, number, arabicText, persianText }) => (
      <Passage
        key={id}
        arabicText={arabicText}
        arabicFont={arabicFont}
        hasPauses
        centered={number === 0}
        sign={
          number > 0 && (
            <PassageSign>
              <Icon name="prayer_logo" size={12} color="var(--accent-teal)" />
              {number}
            </PassageSign>
          )
        }
        translation={persianText}
        font={translationFont}
      />
    ))}
  </div>
);
