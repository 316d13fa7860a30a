import { useState } from "react";
import { text } from "../../../l10n/texts";
import { SearchField } from "../../../ui/inputs/search_field";
import { Screen } from "../../../ui/screen/screen";
import { ListedContents } from "../listed_contents";
import type { ContentKind } from "../records/content_kind";
import { type ContentSection, SectionBanner } from "../section/section_banner";
import styles from "../section/section_screen.module.css";
import { ShuffledContents } from "../shuffled_contents";

export interface ContentCategoryArguments {
  readonly id: number;
  readonly name: string;
  /** For a category of a section, which has categories of its own. */
  readonly section?: ContentSection;
  /** Shows the contents of this kind alone. */
  readonly kind?: ContentKind;
}

/** The contents of one category, and a search in their titles. */
export function ContentCategoryScreen({ args }: { args: ContentCategoryArguments }) {
  const { id, name, section, kind } = args;
  const [query, setQuery] = useState("");
  const filter = section ? { portalCategoryId: id } : { categoryId: id, kind };
  return (
    <Screen
      title={
        <SearchField
          flush
          hint={text("enter_content_title")}
          submitLabel={text("search")}
          delay={500}
          onChange={setQuery}
          onSubmit={(wanted) => setQuery(wanted.trim())}
          onClear={() => setQuery("")}
        />
      }
    >
      <div className={styles.page}>
        <SectionBanner title={name} icon={section?.icon} />
        {query ? (
          <ListedContents key={query} filter={{ ...filter, query }} />
        ) : (
          <ShuffledContents filter={filter} label={name} />
        )}
      </div>
    </Screen>
  );
}
