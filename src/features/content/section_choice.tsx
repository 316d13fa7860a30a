import { type ReactNode, useState } from "react";
import { text } from "../../l10n/texts";
import { Select } from "../../ui/inputs/select";
import styles from "./section_choice.module.css";

interface SectionChoiceProps<Section> {
  sections: readonly Section[];
  nameOf: (section: Section) => string;
  children: (section: Section) => ReactNode;
}

/** One of the app's other parts at a time, the first one at first. */
export function SectionChoice<Section>({ sections, nameOf, children }: SectionChoiceProps<Section>) {
  const [section, setSection] = useState<Section>(() => sections[0]!);
  return (
    <div className={styles.page}>
      <div className={styles.choice}>
        <Select
          look="beside"
          label={`${text("categories")}:`}
          height={50}
          options={sections.map((one) => ({ value: one, label: nameOf(one) }))}
          value={section}
          onChange={(chosen) => setSection(() => chosen)}
          fill="var(--card-surface)"
        />
      </div>
      {children(section)}
    </div>
  );
}
