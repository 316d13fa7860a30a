import { PagedItems } from "../../../ui/lists/paged_items";
import type { SearchHit } from "../records/search_hit";
import { searchSection } from "../sources/search_section";
import type { SectionResultsArguments } from "./section_results_screen";

const hitsPerPage = 30;

/** The hits of one section, page by page and each once, also where the service begins its pages anew. */
export function createHitList({ section, ...wanted }: SectionResultsArguments): PagedItems<SearchHit> {
  const list: PagedItems<SearchHit> = new PagedItems<SearchHit>(async (page, signal) => {
    const { groups } = await searchSection(section, { ...wanted, count: hitsPerPage, page, signal });
    const known = new Set(page > 1 ? list.state.items.map(({ key }) => key) : []);
    const items = groups.flatMap(({ hits }) => hits).filter(({ key }) => !known.has(key));
    return { items, next: page + 1 };
  }, 1);
  return list;
}
