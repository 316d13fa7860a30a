import { useState } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { SearchField } from "../../../ui/inputs/search_field";
import { Tabs } from "../../../ui/inputs/tabs";
import { Screen } from "../../../ui/screen/screen";
import { useHolder } from "../../../ui/screen/use_holder";
import { CategoryBrowser } from "../categories/category_browser";
import { ContentGrid } from "../content_grid";
import { ContentRepository } from "../content_repository";
import { createContentList } from "../create_content_list";
import { NothingFound } from "./nothing_found";
import type { ContentSection } from "./section_banner";

/** Searches the titles and the categories of a section. */
export function SectionSearchScreen({ args: section }: { args: ContentSection }) {
  const [query, setQuery] = useState("");
  const [tab, setTab] = useState(0);
  const search = { section, query };
  return (
    <Screen
      title={
        <SearchField
          flush
          autoFocus
          hint={`${text("search_for")} ${section.title}`}
          submitLabel={text("search")}
          onSubmit={(wanted) => setQuery(wanted.trim())}
          onClear={() => setQuery("")}
        />
      }
    >
      {query === "" ? (
        <EmptyView icon="search_2" message={text("search_something")} />
      ) : (
        <Tabs
          inset={22}
          label={section.title}
          selected={tab}
          onSelect={setTab}
          tabs={[
            { title: text("all_posts"), content: <FoundPosts key={query} {...search} /> },
            {
              title: text("all_categories"),
              content: <FoundCategories key={query} {...search} active={tab === 1} />,
            },
          ]}
        />
      )}
    </Screen>
  );
}

interface SearchProps {
  section: ContentSection;
  query: string;
}

function FoundPosts({ section, query }: SearchProps) {
  const pages = useHolder(() => createContentList({ portalId: section.type, query }));
  return <ContentGrid pages={pages} label={text("all_posts")} empty={<NothingFound />} />;
}

function FoundCategories({ section, query, active }: SearchProps & { active: boolean }) {
  const categories = useHolder(
    () =>
      new RequestHolder((signal) =>
        new ContentRepository().readPortalCategories(section.type, query, signal),
      ),
  );
  return (
    <CategoryBrowser
      categories={categories}
      active={active}
      onOpen={({ id, name }) => pushScreenRoute("ContentCategoryScreen", { id, name, section })}
    />
  );
}
