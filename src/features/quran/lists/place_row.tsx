import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { IconButton } from "../../../ui/controls/icon_button";
import { showSuraRevelationContext } from "../reader/show_quran_texts";
import type { ListedPlace, ListedSura } from "../records/listed_place";
import { quranLocationTitle } from "../records/quran_location";
import { ListRow } from "./list_row";
import styles from "./place_row.module.css";

const countedThings = {
  sura: () => text("verse_count"),
  juz: () => `${text("search_count")} ${text("soorehs")}`,
  hezb: () => `${text("search_count")} ${text("soorehs")}`,
  page: () => `${text("search_count")} ${text("verses")}`,
};

/** A sura, a juz, a hezb or a page. A tap opens it in the reader. */
export function PlaceRow({ place, position }: { place: ListedPlace; position?: number }) {
  const { kind, number, name, count } = place;
  const sura = kind === "sura" ? (place as ListedSura) : undefined;
  return (
    <ListRow
      title={quranLocationTitle(place, name)}
      detail={`${countedThings[kind]()} ${count}`}
      mark={{ kind, number }}
      position={position}
      onPress={() => pushScreenRoute("QuranReaderScreen", { [kind]: number })}
      badge={
        sura && (
          <span className={styles.juz}>
            <Icon name="prayer_logo" size={12} color="var(--accent-teal)" />
            {`${text("part")} ${sura.juz.join(text("and"))}`}
          </span>
        )
      }
      action={
        sura && (
          <IconButton
            icon="info_circle"
            size={20}
            label={text("revelation_context_2")}
            onPress={() => showSuraRevelationContext(sura)}
          />
        )
      }
    />
  );
}
