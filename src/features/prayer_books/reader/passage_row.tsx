import { memo } from "react";
import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { Passage, PassageSign } from "../../../ui/reader/passage";
import { showTextDialog } from "../../../ui/reader/show_text_dialog";
import type { PrayerRow } from "../records/prayer_text";
import type { PrayerLook } from "./prayer_look";

interface PassageRowProps {
  row: PrayerRow;
  look: PrayerLook;
  /** Its text has signs of pauses, be they in other passages. */
  hasPauses: boolean;
}

/** A passage with its translation and its exegesis, or what is said to the reader. */
export const PassageRow = memo(({ row, look, hasPauses }: PassageRowProps) => {
  const { arabicFont, translationFont, showsTranslation, showsExegesis } = look;
  const isPassage = row.kind === "passage";
  /** Some passages stand in the book in Persian alone: that translates nothing. */
  const isTranslation = isPassage && row.arabicText !== "";
  /** Without it, a passage that is nothing else would be an empty strip. */
  const isExegesisAlone = !row.arabicText && !row.persianText;
  const font = { ...translationFont, fontSize: translationFont.fontSize - 1 };
  return (
    <Passage
      arabicText={row.arabicText}
      arabicFont={arabicFont}
      hasPauses={hasPauses}
      sign={
        isPassage &&
        row.weight > 0 && (
          <PassageSign>
            <Icon name="prayer_logo" size={12} color="var(--accent-teal)" />
            {row.weight}
          </PassageSign>
        )
      }
      translation={showsTranslation || !isTranslation ? row.persianText : undefined}
      exegesis={showsExegesis || isExegesisAlone ? row.exegesis : undefined}
      exegesisLines={6}
      onShowExegesis={() =>
        showTextDialog({
          icon: "prayer_nahjolbalaghe",
          title: text("exegesis"),
          text: row.exegesis,
          fontSize: 13,
          fontFamily: font.fontFamily,
        })
      }
      font={font}
    />
  );
});
