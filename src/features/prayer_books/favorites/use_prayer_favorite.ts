import { useEffect, useSyncExternalStore } from "react";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { showFailure } from "../../../ui/feedback/show_request_failure";
import { useReturn } from "../../../ui/screen/use_return";
import type { PrayerListItem } from "../records/book_part";
import type { PrayerKind } from "../records/prayer_kind";
import { prayerFavorites } from "./prayer_favorites";

/** Whether a text is a favourite, and what changes that. Its screen has `useFreshFavorites`. */
export function usePrayerFavorite(kind: PrayerKind, item: PrayerListItem) {
  const favorites = prayerFavorites();
  const isFavorite = useSyncExternalStore(favorites.subscribe, () => favorites.has(kind, item.id));
  const toggle = () => favorites.toggle(kind, item).catch(showFailure);
  return { isFavorite, toggle };
}

/** For each screen with stars: reads them anew when it opens, and when the user comes back from another window. */
export function useFreshFavorites(): void {
  useEffect(readAnew, []);
  useReturn(readAnew);
}

const readAnew = () => void prayerFavorites().load().catch(handleGlobalException);
