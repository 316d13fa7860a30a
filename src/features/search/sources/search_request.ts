import type { PrayerBookDatabase } from "../../../core/database/prayer_book_databases";
import type { SectionFilter } from "../records/search_filter";

/** What is asked of a section. */
export interface SearchRequest {
  readonly query: string;
  readonly filter?: SectionFilter;
  /** For the prayers: the only book to search. */
  readonly book?: PrayerBookDatabase;
  /** How many hits make a page, and which page is wanted; 0 is the first. */
  readonly count: number;
  readonly page: number;
  readonly signal: AbortSignal;
}
