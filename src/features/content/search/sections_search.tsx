import { text } from "../../../l10n/texts";
import { SectionHits } from "../../search";
import { SectionChoice } from "../section_choice";

const sections = ["dictionary", "ideas", "library", "doubts"] as const;

/** What the search finds in one of the app's other parts. */
export const SectionsSearch = ({ query }: { query: string }) => (
  <SectionChoice sections={sections} nameOf={text}>
    {(section) => <SectionHits key={`${section} ${query}`} section={section} query={query} />}
  </SectionChoice>
);
