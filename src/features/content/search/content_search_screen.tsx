import { useState } from "react";
import { text } from "../../../l10n/texts";
import { SearchPrompt } from "../../../ui/feedback/search_prompt";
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
  return (
    <Screen
      name={text("search")}
      title={
        <SearchField
          flush
          autoFocus
          submitLabel={text("search")}
          onSubmit={(wanted) => wanted.trim() && setQuery(wanted.trim())}
          onClear={() => setQuery("")}
        />
      }
    >
      <div className={styles.page}>
        {isAboutContents && <CategoryBar kind={tabKinds[tab]} category={category} onChange={setCategory} />}
        {query === "" ? (
          <SearchPrompt />
        ) : (
          <ContentTabs
            selected={tab}
            onSelect={setTab}
            renderKind={(kind) => (
              <ListedContents
                key={`${category?.id} ${query}`}
                filter={{ query, kind, categoryId: category?.id }}
              />
            )}
            others={[
              {
                title: text("sections"),
                icon: "folder",
                content: <SectionsSearch query={query} />,
              },
            ]}
          />
        )}
      </div>
    </Screen>
  );
}
