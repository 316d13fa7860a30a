import type { Key } from "react";
import { PagedItems } from "./paged_items";

/**
 * A list whose pages the service numbers, be it from 0 or from 1. The first one is 0 here and asked for without a
 * number; where page 1 is the first one once more, page 2 follows at once.
 */
export function createNumberedList<Item>(
  readPage: (page: number, signal: AbortSignal) => Promise<readonly Item[]>,
  pageSize: number,
  itemKey: (item: Item) => Key,
): PagedItems<Item> {
  const list: PagedItems<Item> = new PagedItems<Item>(
    async (page, signal) => {
      const items = await readPage(page, signal);
      const known = new Set(list.state.items.map(itemKey));
      const isFirstAgain =
        page === 1 && items.length >= pageSize && items.every((item) => known.has(itemKey(item)));
      return isFirstAgain ? { items: await readPage(2, signal), next: 3 } : { items, next: page + 1 };
    },
    0,
    itemKey,
  );
  return list;
}
