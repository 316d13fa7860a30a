import { StarButton } from "../../../ui/controls/star_button";
import type { PrayerListItem } from "../records/book_part";
import type { PrayerKind } from "../records/prayer_kind";
import { usePrayerFavorite } from "./use_prayer_favorite";

/** Shows whether a text is a favourite, and changes that. */
export function FavoriteStar({ kind, item }: { kind: PrayerKind; item: PrayerListItem }) {
  const { isFavorite, toggle } = usePrayerFavorite(kind, item);
  return <StarButton isMarked={isFavorite} onToggle={toggle} />;
}
