import { useEffect } from "react";
import type { PagedItems } from "../../../ui/lists/paged_items";
import { useInView } from "../../../ui/screen/use_in_view";
import { useReturn } from "../../../ui/screen/use_return";
import { type ItemKind, markChanges } from "../../reactions";

/**
 * Keeps a list of bookmarked items right while the user sets and removes bookmarks, wherever he does it: those of other
 * windows and phones show when the list comes into sight again.
 */
export function useBookmarkChanges<Item>(
  pages: PagedItems<Item>,
  kind: ItemKind,
  remove: (items: readonly Item[], id: number) => readonly Item[],
  isShown: boolean,
): void {
  const refresh = () => isShown && pages.state.status !== "initial" && pages.refresh();
  useInView(refresh, isShown);
  useReturn(refresh);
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
