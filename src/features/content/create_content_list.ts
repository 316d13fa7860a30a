import type { ListSort } from "../../ui/lists/list_sort";
import { createNumberedList } from "../../ui/lists/numbered_list";
import { PagedItems } from "../../ui/lists/paged_items";
import { type ContentFilter, ContentRepository, contentPageSize } from "./content_repository";
import type { ContentSummary } from "./records/content_summary";

const idOf = ({ id }: ContentSummary) => id;

/** The contents that a filter lets through, page by page. */
export function createContentList(
  filter: ContentFilter,
  sort: ListSort = "newest",
): PagedItems<ContentSummary> {
  return lists[sort](filter);
}

const lists: Readonly<Record<ListSort, (filter: ContentFilter) => PagedItems<ContentSummary>>> = {
  newest: (filter) => listAfterLast({ ...filter, isChosen: false }),
  chosen: (filter) => listAfterLast({ ...filter, isChosen: true }),
  mostViewed: (filter) =>
    createNumberedList(
      (page, signal) => new ContentRepository().readMostViewed(filter, { page }, signal),
      contentPageSize,
      idOf,
    ),
};

const listAfterLast = (filter: ContentFilter) =>
  new PagedItems<ContentSummary>(
    async (lastId, signal) => {
      const items = await new ContentRepository().readContents(filter, { lastId }, signal);
      return { items, next: items.at(-1)?.id };
    },
    0,
    idOf,
  );
