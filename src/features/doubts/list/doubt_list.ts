import { PagedItems } from "../../../ui/lists/paged_items";
import { type DoubtFilter, listDoubts } from "../data/doubt_repository";
import type { DoubtItem } from "../records/doubt";

/** The questions that a filter lets through. */
export class DoubtList extends PagedItems<DoubtItem> {
  #filter: DoubtFilter;

  constructor(filter: DoubtFilter) {
    super(
      async (after, signal) => {
        const items = await listDoubts(this.#filter, after, signal);
        return { items, next: items.at(-1)?.id };
      },
      0,
      ({ id }) => id,
    );
    this.#filter = filter;
  }

  get sort(): DoubtFilter["sort"] {
    return this.#filter.sort;
  }

  /** Shows them anew, also when the order is the same. */
  sortBy(sort: DoubtFilter["sort"]): void {
    this.#filter = { ...this.#filter, sort };
    void this.load();
  }
}
