import { Screen } from "../../../ui/screen/screen";
import { prayerBooks } from "../records/prayer_books";
import { titlesOf } from "../records/search_section";
import type { SectionResultsArguments } from "./create_hit_list";
import { SectionHits } from "./section_hits";

/** All that one section has found. */
export function SectionResultsScreen({ args }: { args: SectionResultsArguments }) {
  const title = args.book ? prayerBooks[args.book].name : titlesOf(args.section).title;
  return (
    <Screen title={`نمایش بیشتر جستجو "${title}"`}>
      <SectionHits {...args} />
    </Screen>
  );
}
