import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { LabelButton } from "../../../ui/controls/label_button";
import { Select } from "../../../ui/inputs/select";
import type { QuranMarkKind } from "../marks/quran_marks";
import type { Grouping } from "../records/grouping";
import styles from "./grouping_bar.module.css";

interface GroupingBarProps {
  value: Grouping;
  onChange: (grouping: Grouping) => void;
  /** Which favourites open first. */
  favorites: QuranMarkKind;
}

/** Above a list of the Quran: what it is divided by, and the way to the favourites. */
export const GroupingBar = ({ value, onChange, favorites }: GroupingBarProps) => (
  <div className={styles.bar}>
    <Select
      label={text("show_by")}
      look="beside"
      height={50}
      fill="var(--card-surface)"
      options={[
        { value: "sura", label: text("sooreh") },
        { value: "juz", label: text("juz") },
        { value: "hezb", label: text("hezb") },
      ]}
      value={value}
      onChange={onChange}
    />
    <LabelButton
      icon="star_outlined"
      iconSize={20}
      iconColor="var(--accent-teal)"
      label={text("favorite_quran")}
      onPress={() => pushScreenRoute("QuranFavoritesTabsScreen", { kind: favorites })}
    />
  </div>
);
