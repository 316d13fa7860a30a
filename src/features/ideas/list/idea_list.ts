import type { ListSort } from "../../../ui/lists/list_sort";
import { SortedItems } from "../../../ui/lists/sorted_items";
import { type IdeaFilter, listIdeas } from "../data/idea_repository";
import type { Idea } from "../records/idea";

/** The ideas that a filter lets through. */
export class IdeaList extends SortedItems<Idea> {
  constructor(filter: IdeaFilter = {}, sort?: ListSort) {
    super((order, after, signal) => listIdeas(filter, order, after, signal), sort);
  }
}
