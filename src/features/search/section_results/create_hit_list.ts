import { createNumberedList } from "../../../ui/lists/numbered_list";
import type { PagedItems } from "../../../ui/lists/paged_items";
import type { SearchHit } from "../records/search_hit";
import { searchSection } from "../sources/search_section";
import type { SectionResultsArguments } from "./section_results_screen";

const hitsPerPage = 30;

/** The hits of one section, page by page. */
export function createHitList({ section, ...wanted }: SectionResultsArguments): PagedItems<SearchHit> {
  return createNumberedList(
    async (page, signal) => {
      const { groups } = await searchSection(section, { ...wanted, count: hitsPerPage, page, signal });
      return groups.flatMap(({ hits }) => hits);
    },
    hitsPerPage,
    ({ key }) => key,
  );
}
