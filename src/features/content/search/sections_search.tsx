import { text } from "../../../l10n/texts";
import { NothingFound } from "../../../ui/feedback/nothing_found";
import { createNumberedList } from "../../../ui/lists/numbered_list";
import { PagedList } from "../../../ui/lists/paged_list";
import { Placeholder } from "../../../ui/lists/placeholder";
import { useHolder } from "../../../ui/screen/use_holder";
import { BookGrid } from "../../library";
import { askSection, SectionHits } from "../../search";
import { SectionChoice } from "../section_choice";
import { readDoubtItem, readIdeaItem } from "../section_item";

const sections = ["dictionary", "ideas", "library", "doubts"] as const;

/** What the search finds in one of the app's other parts, as that part's own lists show it. */
export const SectionsSearch = ({ query }: { query: string }) => (
  <SectionChoice sections={sections} nameOf={text}>
    {(section) => {
      const key = `${section} ${query}`;
      switch (section) {
        case "dictionary":
          return <SectionHits key={key} section={section} query={query} />;
        case "library":
          return (
            <BookGrid
              key={key}
              query={{ sort: "newest", words: query }}
              label={text(section)}
              empty={<NothingFound />}
            />
          );
        default:
          return <FoundCards key={key} section={section} query={query} />;
      }
    }}
  </SectionChoice>
);

const readers = { doubts: readDoubtItem, ideas: readIdeaItem };

const pageSize = 30;

function FoundCards({ section, query }: { section: keyof typeof readers; query: string }) {
  const pages = useHolder(() =>
    createNumberedList(
      async (page, signal) => {
        const answer = await askSection(section, { query, count: pageSize, page, signal });
        // Where nothing is found, no list comes.
        return answer.records("data", readers[section]);
      },
      pageSize,
      ({ id }) => id,
    ),
  );
  return (
    <PagedList
      pages={pages}
      label={text(section)}
      gap={10}
      inset={22}
      rowHeight={120}
      placeholder={<Placeholder shape="textCard" />}
      empty={<NothingFound />}
      renderItem={({ card }) => card}
    />
  );
}
