import { useState } from "react";
import { text } from "../../../l10n/texts";
import { Select } from "../../../ui/inputs/select";
import { SectionHits } from "../../search";
import styles from "../section_choice.module.css";

const sections = ["dictionary", "ideas", "library", "doubts"] as const;

/** What the search finds in one of the app's other parts. */
export function SectionsSearch({ query }: { query: string }) {
  const [section, setSection] = useState<(typeof sections)[number]>("dictionary");
  return (
    <div className={styles.page}>
      <div className={styles.choice}>
        <Select
          look="beside"
          label={`${text("categories")}:`}
          height={50}
          options={sections.map((one) => ({ value: one, label: text(one) }))}
          value={section}
          onChange={setSection}
          fill="var(--card-surface)"
        />
      </div>
      <SectionHits key={`${section} ${query}`} section={section} query={query} />
    </div>
  );
}
