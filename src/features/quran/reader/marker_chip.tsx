import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { type QuranLocation, quranPlaceNames } from "../records/quran_location";
import { MarkButton } from "./mark_button";
import styles from "./marker_chip.module.css";

const icons = { sura: "sooreh", juz: "joz", hezb: "hezb", page: "quran_page" } as const;

/** Says which part of the Quran begins here, and marks it. */
export const MarkerChip = ({ kind, number }: QuranLocation) => (
  <MarkButton mark={{ kind, number }} className={styles.chip} radius={20}>
    <Icon name={icons[kind]} size={14} color="var(--accent-teal)" />
    {`${text(quranPlaceNames[kind])} ${number}`}
  </MarkButton>
);
