import { type Page, PagedItems } from "../../../ui/lists/paged_items";
import { type ContentFilter, ContentRepository, contentPageSize } from "../content_repository";
import type { ContentSummary } from "../records/content_summary";

/** The numbers of the pages that are still to be shown; where they can't be had, the last content shown. */
type PagesLeft = "start" | readonly number[] | { readonly lastId: number };

const manyPages = 15;

/**
 * Contents, their pages in an order of chance and none of them twice: those that a filter lets through, or all of
 * them. Of all, what the editors have put forward comes first, but not when the user pulls the list down for
 * something else.
 */
export function createContentFeed(filter?: ContentFilter): PagedItems<ContentSummary, PagesLeft> {
  const repository = new ContentRepository();

  /**
   * Not at the newest, so that the user doesn't see the same ones each time. Of a large section he sees the newest
   * first, and of all contents as long as they are few.
   */
  const beginsAnywhere = (pageCount: number) =>
    filter ? pageCount > 1 && pageCount < manyPages : pageCount >= manyPages;

  const readStart = async (signal: AbortSignal): Promise<Page<ContentSummary, PagesLeft>> => {
    const startsEmpty = feed.state.items.length === 0;
    const [chosen, count] = await Promise.all([
      startsEmpty && !filter ? repository.readContents({ isChosen: true }, {}, signal) : [],
      filter
        ? repository.countMatching(filter, signal).catch(() => undefined)
        : repository.countContents(signal),
    ]);
    if (count === undefined) return readAfter(0, signal);
    const pageCount = Math.ceil(count / contentPageSize);
    // All of them, whether the service counts from 0 or from 1. The one too many adds nothing.
    const pages = Array.from({ length: pageCount + 1 }, (_, place) => place);
    const first = beginsAnywhere(pageCount)
      ? await readAny(pages, [], signal)
      : {
          items: await repository.readContents(filter ?? {}, {}, signal),
          next: pageCount > 1 ? pages.slice(1) : undefined,
        };
    return { ...first, items: [...chosen, ...first.items] };
  };

  const readAfter = async (lastId: number, signal: AbortSignal) => {
    const items = await repository.readContents(filter ?? {}, { lastId }, signal);
    const last = items.at(-1);
    return { items, next: last && { lastId: last.id } };
  };

  /** What the next page that adds something adds to the known contents. */
  const readAny = async (pages: readonly number[], known: readonly ContentSummary[], signal: AbortSignal) => {
    const knownIds = new Set(known.map(({ id }) => id));
    const left = [...pages];
    let items: ContentSummary[] = [];
    while (items.length === 0 && left.length > 0) {
      const [page] = left.splice(Math.floor(Math.random() * left.length), 1);
      items = (await repository.readContents(filter ?? {}, { page }, signal)).filter(
        ({ id }) => !knownIds.has(id),
      );
    }
    return { items, next: left.length > 0 ? left : undefined };
  };

  const feed: PagedItems<ContentSummary, PagesLeft> = new PagedItems<ContentSummary, PagesLeft>(
    (left, signal) => {
      if (left === "start") return readStart(signal);
      return "lastId" in left ? readAfter(left.lastId, signal) : readAny(left, feed.state.items, signal);
    },
    "start",
    ({ id }) => id,
  );
  return feed;
}
