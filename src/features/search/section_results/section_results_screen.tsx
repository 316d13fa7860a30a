import type { PrayerBookDatabase } from "../../../core/database/prayer_book_databases";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { PagedList } from "../../../ui/lists/paged_list";
import { Skeleton } from "../../../ui/lists/skeleton";
import { Screen } from "../../../ui/screen/screen";
import { useHolder } from "../../../ui/screen/use_holder";
import { HitRow } from "../hit_row/hit_row";
import { prayerBooks } from "../records/prayer_books";
import type { SectionFilter } from "../records/search_filter";
import { type SearchSection, titlesOf } from "../records/search_section";
import { createHitList } from "./create_hit_list";

export interface SectionResultsArguments {
  readonly section: SearchSection;
  readonly query: string;
  readonly filter?: SectionFilter;
  /** For the prayers: the book whose results are shown. */
  readonly book?: PrayerBookDatabase;
}

/** All that one section has found. */
export function SectionResultsScreen({ args }: { args: SectionResultsArguments }) {
  const hits = useHolder(() => createHitList(args));
  const title = args.book ? prayerBooks[args.book].name : titlesOf(args.section).title;
  return (
    <Screen title={`نمایش بیشتر جستجو "${title}"`}>
      <PagedList
        pages={hits}
        label={titlesOf(args.section).ofResults}
        gap={10}
        inset={22}
        rowHeight={60}
        renderItem={(hit) => <HitRow hit={hit} onPage />}
        placeholder={<Skeleton height={60} radius={15} />}
        empty={<EmptyView icon="search_2" message="موردی یافت نشد." />}
      />
    </Screen>
  );
}
