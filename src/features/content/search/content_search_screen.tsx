import { useState } from "react";
import { text } from "../../../l10n/texts";
import { SearchField } from "../../../ui/inputs/search_field";
import { Screen } from "../../../ui/screen/screen";
import { ContentTabs, tabKinds } from "../content_tabs";
import type { ContentKindArguments } from "../kind_tabs/content_kind_tabs_screen";
import { ListedContents } from "../listed_contents";
import type { ContentCategory } from "../records/content_category";
import { CategoryBar } from "./category_bar";
import styles from "./content_search_screen.module.css";
import { SectionsSearch } from "./sections_search";

/** Searches the titles of the contents, of all kinds or of one, and the app's other parts. */
export function ContentSearchScreen({ args }: { args?: ContentKindArguments }) {
  const [tab, setTab] = useState(() => tabKinds.findIndex((kind) => kind?.id === args?.kind?.id));
  const [query, setQuery] = useState("");
  const [category, setCategory] = useState<ContentCategory>();
  const isAboutContents = tab < tabKinds.length;
  const search = (wanted: string) => wanted && setQuery(wanted);
  return (
    <Screen
      name={text("search")}
      title={
        <SearchField
          flush
          autoFocus
          submitLabel={text("search")}
          delay={800}
          onChange={search}
          onSubmit={search}
          onClear={() => setQuery("")}
        />
      }
    >
      <div className={styles.page}>
        {isAboutContents && <CategoryBar kind={tabKinds[tab]} category={category} onChange={setCategory} />}
        <ContentTabs
          selected={tab}
          onSelect={setTab}
          renderKind={(kind) =>
            query !== "" && (
              <ListedContents
                key={`${category?.id} ${query}`}
                filter={{ query, kind, categoryId: category?.id }}
                emptyMessage={text("noResultFound")}
              />
            )
          }
          others={[
            {
              title: text("sections"),
              icon: "folder",
              content: query !== "" && <SectionsSearch query={query} />,
            },
          ]}
        />
      </div>
    </Screen>
  );
}
