import { useCallback, useEffect } from "react";
import type { PagedItems } from "../../../ui/lists/paged_items";
import { type ItemKind, markChanges } from "../../reactions";

/**
 * Keeps a list of bookmarked items right while the user sets and removes bookmarks: those of other windows and phones
 * show when its tab is opened again.
 */
export function useBookmarkChanges<Item>(
  pages: PagedItems<Item>,
  kind: ItemKind,
  remove: (items: readonly Item[], id: number) => readonly Item[],
  isShown: boolean,
): void {
  const refresh = useCallback(() => {
    const { status } = pages.state;
    if (isShown && (status === "success" || status === "error")) void pages.refresh();
  }, [pages, isShown]);
  useEffect(refresh, [refresh]);
  useEffect(
    () =>
      markChanges.subscribe(() => {
        const { mark, item, isSet } = markChanges.value!;
        if (mark !== "bookmark" || item.kind !== kind) return;
        if (!isSet) pages.change((items) => remove(items, item.id));
        // An answer that is on its way may not know of the change.
        if (isSet || pages.state.status === "loading") void pages.refresh();
      }),
    [pages, kind, remove],
  );
}
