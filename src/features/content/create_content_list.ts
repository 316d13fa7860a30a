import { PagedItems } from "../../ui/lists/paged_items";
import { type ContentFilter, ContentRepository, type PageStart } from "./content_repository";
import type { ContentSummary } from "./records/content_summary";

/** The key of each order's name. */
export type ContentOrder = "newest" | "top" | "most_viewed";

/** The contents that a filter lets through, page by page. */
export function createContentList(
  filter: ContentFilter,
  order: ContentOrder = "newest",
): PagedItems<ContentSummary, PageStart> {
  const repository = new ContentRepository();
  return new PagedItems<ContentSummary, PageStart>(
    async (start, signal) => {
      if (order === "most_viewed") {
        const items = await repository.readMostViewed(filter, start, signal);
        return { items, next: { page: start.page! + 1 } };
      }
      const items = await repository.readContents({ ...filter, isChosen: order === "top" }, start, signal);
      return { items, next: { lastId: items.at(-1)?.id } };
    },
    order === "most_viewed" ? { page: 1 } : {},
    ({ id }) => id,
  );
}
