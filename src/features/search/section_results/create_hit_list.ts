import { PagedItems } from "../../../ui/lists/paged_items";
import type { SearchHit } from "../records/search_hit";
import { searchSection } from "../sources/search_section";
import type { SectionResultsArguments } from "./section_results_screen";

const hitsPerPage = 30;

/** The hits of one section, page by page. */
export function createHitList({ section, ...wanted }: SectionResultsArguments): PagedItems<SearchHit> {
  return new PagedItems<SearchHit>(
    async (page, signal) => {
      const { groups } = await searchSection(section, { ...wanted, count: hitsPerPage, page, signal });
      return { items: groups.flatMap(({ hits }) => hits), next: page + 1 };
    },
    1,
    ({ key }) => key,
  );
}
