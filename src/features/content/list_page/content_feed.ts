import { type Page, PagedItems } from "../../../ui/lists/paged_items";
import { ContentRepository, contentPageSize } from "../content_repository";
import type { ContentSummary } from "../records/content_summary";

/** The numbers of the pages that are still to be shown; nothing is known of them at the start. */
type PagesLeft = readonly number[] | "start";

/** From so many pages on, the list begins at any of them, so that the user does not see the same ones each time. */
const manyPages = 15;

/**
 * Contents of all kinds, their pages in an order of chance and none of them twice. What the editors have put forward
 * comes first, but not when the user pulls the list down for something else.
 */
export function createContentFeed(): PagedItems<ContentSummary, PagesLeft> {
  const repository = new ContentRepository();

  const readStart = async (signal: AbortSignal): Promise<Page<ContentSummary, PagesLeft>> => {
    const startsEmpty = feed.state.items.length === 0;
    const [chosen, { contents, left }] = await Promise.all([
      startsEmpty ? repository.readContents({ isChosen: true }, {}, signal) : [],
      readFirstPage(signal),
    ]);
    return { items: leaveOutKnown([...chosen, ...contents], []), next: left };
  };

  const readFirstPage = async (signal: AbortSignal) => {
    const pageCount = Math.ceil((await repository.countContents(signal)) / contentPageSize);
    const left = Array.from({ length: pageCount }, (_, place) => place + 1);
    const page = pageCount < manyPages ? undefined : drawPage(left);
    const contents = await repository.readContents({}, { page }, signal);
    return { contents, left: pageCount > 1 ? left : undefined };
  };

  const readNext = async (left: readonly number[], signal: AbortSignal) => {
    const pages = [...left];
    let items: ContentSummary[] = [];
    while (items.length === 0 && pages.length > 0) {
      const contents = await repository.readContents({}, { page: drawPage(pages) }, signal);
      items = leaveOutKnown(contents, feed.state.items);
    }
    return { items, next: pages.length > 0 ? pages : undefined };
  };

  const feed: PagedItems<ContentSummary, PagesLeft> = new PagedItems<ContentSummary, PagesLeft>(
    (left, signal) => (left === "start" ? readStart(signal) : readNext(left, signal)),
    "start",
  );
  return feed;
}

/** Takes one of the numbers out of the list. */
const drawPage = (pages: number[]): number => pages.splice(Math.floor(Math.random() * pages.length), 1)[0]!;

function leaveOutKnown(
  contents: readonly ContentSummary[],
  known: readonly ContentSummary[],
): ContentSummary[] {
  const ids = new Set(known.map(({ id }) => id));
  return contents.filter(({ id }) => !ids.has(id) && ids.add(id));
}
