import { SortedItems } from "../../../ui/lists/sorted_items";
import { type DoubtFilter, listDoubts } from "../data/doubt_repository";
import type { DoubtItem } from "../records/doubt";

/** The questions that a filter lets through. */
export class DoubtList extends SortedItems<DoubtItem> {
  constructor(filter: DoubtFilter = {}) {
    super((sort, after, signal) => listDoubts(filter, sort, after, signal));
  }
}
