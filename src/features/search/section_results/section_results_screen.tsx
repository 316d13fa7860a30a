import type { PrayerBookDatabase } from "../../../core/database/prayer_book_databases";
import { Screen } from "../../../ui/screen/screen";
import { prayerBooks } from "../records/prayer_books";
import type { SectionFilter } from "../records/search_filter";
import { type SearchSection, titlesOf } from "../records/search_section";
import { SectionHits } from "./section_hits";

export interface SectionResultsArguments {
  readonly section: SearchSection;
  readonly query: string;
  readonly filter?: SectionFilter;
  /** For the prayers: the book whose results are shown. */
  readonly book?: PrayerBookDatabase;
}

/** All that one section has found. */
export function SectionResultsScreen({ args }: { args: SectionResultsArguments }) {
  const title = args.book ? prayerBooks[args.book].name : titlesOf(args.section).title;
  return (
    <Screen title={`نمایش بیشتر جستجو "${title}"`}>
      <SectionHits {...args} />
    </Screen>
  );
}
