import type { PrayerBookDatabase } from "../../../core/database/prayer_book_databases";
import { createNumberedList } from "../../../ui/lists/numbered_list";
import type { PagedItems } from "../../../ui/lists/paged_items";
import type { SectionFilter } from "../records/search_filter";
import type { SearchHit } from "../records/search_hit";
import type { SearchSection } from "../records/search_section";
import { searchSection } from "../sources/search_section";

export interface SectionResultsArguments {
  readonly section: SearchSection;
  readonly query: string;
  readonly filter?: SectionFilter;
  /** For the prayers: the book whose results are shown. */
  readonly book?: PrayerBookDatabase;
}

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
