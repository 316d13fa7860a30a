import { PagedItems } from "./paged_items";

/** The orders in which the service's lists can be had. */
export type ListSort = "newest" | "chosen" | "mostViewed";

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

  /** Shows the items anew, also when the order is the same. */
  sortBy(sort: ListSort): void {
    this.#sort = sort;
    void this.load();
  }
}
