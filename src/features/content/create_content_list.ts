import { createNumberedList } from "../../ui/lists/numbered_list";
import { PagedItems } from "../../ui/lists/paged_items";
import { type ContentFilter, ContentRepository, contentPageSize } from "./content_repository";
import type { ContentSummary } from "./records/content_summary";

/** The key of each order's name. */
export type ContentOrder = "newest" | "top" | "most_viewed";

const idOf = ({ id }: ContentSummary) => id;

/** The contents that a filter lets through, page by page. */
export function createContentList(
  filter: ContentFilter,
  order: ContentOrder = "newest",
): PagedItems<ContentSummary> {
  const repository = new ContentRepository();
  if (order === "most_viewed") {
    return createNumberedList(
      (page, signal) => repository.readMostViewed(filter, { page }, signal),
      contentPageSize,
      idOf,
    );
  }
  const wanted = { ...filter, isChosen: order === "top" };
  return new PagedItems<ContentSummary>(
    async (lastId, signal) => {
      const items = await repository.readContents(wanted, { lastId }, signal);
      return { items, next: items.at(-1)?.id };
    },
    0,
    idOf,
  );
}
