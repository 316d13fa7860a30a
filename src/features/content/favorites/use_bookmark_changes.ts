import { useEffect } from "react";
import type { PagedItems } from "../../../ui/lists/paged_items";
import { type ItemKind, markChanges } from "../../reactions";

/** Keeps a list of bookmarked items right while the user sets and removes bookmarks. */
export function useBookmarkChanges<Item>(
  pages: PagedItems<Item>,
  kind: ItemKind,
  remove: (items: readonly Item[], id: number) => readonly Item[],
): void {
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
