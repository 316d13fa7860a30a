import { useSyncExternalStore } from "react";
import type { ListSort } from "./list_sort";
import { PagedItems } from "./paged_items";

/** A list in one of these orders. It is asked for what comes after an item, and for its first items after 0. */
export class SortedItems<Item extends { readonly id: number }> extends PagedItems<Item> {
  #sort: ListSort;

  constructor(
    fetchItems: (sort: ListSort, after: number, signal: AbortSignal) => Promise<readonly Item[]>,
    sort: ListSort = "newest",
  ) {
    super(
      async (after, signal) => {
        const items = await fetchItems(this.#sort, after, signal);
        return { items, next: items.at(-1)?.id };
      },
      0,
      ({ id }) => id,
    );
    this.#sort = sort;
  }

  get sort(): ListSort {
    return this.#sort;
  }

  sortBy(sort: ListSort): void {
    this.#sort = sort;
    void this.load();
  }
}

/** A list as those see it that only care for its order. */
export type SortableList = Pick<SortedItems<never>, "sort" | "sortBy" | "subscribe">;

export const useSort = (list: SortableList): ListSort =>
  useSyncExternalStore(list.subscribe, () => list.sort);
