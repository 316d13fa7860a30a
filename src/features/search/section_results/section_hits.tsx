import { EmptyView } from "../../../ui/feedback/empty_view";
import { PagedList } from "../../../ui/lists/paged_list";
import { Skeleton } from "../../../ui/lists/skeleton";
import { useHolder } from "../../../ui/screen/use_holder";
import { HitRow } from "../hit_row/hit_row";
import { titlesOf } from "../records/search_section";
import { createHitList, type SectionResultsArguments } from "./create_hit_list";

/** A list of all that one section has found. For another search, it needs another key. */
export function SectionHits(search: SectionResultsArguments) {
  const hits = useHolder(() => createHitList(search));
  return (
    <PagedList
      pages={hits}
      label={titlesOf(search.section).ofResults}
      gap={10}
      inset={22}
      rowHeight={60}
      renderItem={(hit) => <HitRow hit={hit} onPage />}
      placeholder={<Skeleton height={60} radius={15} />}
      empty={<EmptyView icon="search_2" message="موردی یافت نشد." />}
    />
  );
}
