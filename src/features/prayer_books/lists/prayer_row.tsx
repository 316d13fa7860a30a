import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { IconButton } from "../../../ui/controls/icon_button";
import { ItemRow } from "../../../ui/lists/item_row";
import { FavoriteStar } from "../favorites/favorite_star";
import type { PrayerListItem } from "../records/book_part";
import type { PrayerCollection } from "../records/prayer_collection";
import { type PrayerKind, prayerReaderScreens } from "../records/prayer_kind";
import { usePrayerTitlesSize } from "../settings/titles_size";
import { showExegesis } from "./show_exegesis";

interface PrayerRowProps {
  kind: PrayerKind;
  item: PrayerListItem;
  /** The collection of a prayer. */
  book?: PrayerCollection;
}

/** A text with its star. A tap opens it in the reader. */
export const PrayerRow = ({ kind, item, book }: PrayerRowProps) => (
  <ItemRow
    title={item.title}
    titleSize={usePrayerTitlesSize()}
    onPress={() => pushScreenRoute(prayerReaderScreens[kind], { id: item.id, book })}
    actions={
      <>
        <FavoriteStar kind={kind} item={item} />
        {(kind === "sahifeh" || kind === "nahjol") && (
          <IconButton
            icon="info_circle"
            size={20}
            label={text("exegesis")}
            onPress={() => showExegesis(kind, item)}
          />
        )}
      </>
    }
  />
);

export const prayerKey = ({ id }: PrayerListItem) => id;
