import { useState } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { ErrorView } from "../../../ui/feedback/error_view";
import { NothingFound } from "../../../ui/feedback/nothing_found";
import { SearchField } from "../../../ui/inputs/search_field";
import { Tabs } from "../../../ui/inputs/tabs";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { CategoryBrowser } from "../categories/category_browser";
import { ContentGrid } from "../content_grid";
import { ContentRepository } from "../content_repository";
import { createContentList } from "../create_content_list";
import type { ContentSection } from "./section_banner";

/** Searches the titles and the categories of a section. */
export function SectionSearchScreen({ args: section }: { args: ContentSection }) {
  const [typed, setTyped] = useState("");
  /** An empty one finds everything. */
  const [query, setQuery] = useState<string>();
  const [tab, setTab] = useState(0);
  const showAll = () => {
    setTyped("");
    setQuery("");
  };
  const searchLabel = `${text("search_for")} ${section.title}`;
  return (
    <Screen
      name={searchLabel}
      title={
        <SearchField
          flush
          autoFocus
          hint={searchLabel}
          submitLabel={text("search")}
          text={typed}
          onTextChange={setTyped}
          delay={500}
          onChange={(changed) => setQuery(changed || undefined)}
          onSubmit={(wanted) => wanted.trim() && setQuery(wanted.trim())}
          onClear={() => setQuery(undefined)}
        />
      }
    >
      <Tabs
        inset={22}
        label={section.title}
        selected={tab}
        onSelect={setTab}
        tabs={[
          {
            title: text("all_posts"),
            content: query !== undefined && (
              <FoundPosts key={query} section={section} query={query} onRetry={showAll} />
            ),
          },
          {
            title: text("all_categories"),
            content: query !== undefined && (
              <FoundCategories key={query} section={section} query={query} active={tab === 1} />
            ),
          },
        ]}
      />
    </Screen>
  );
}

interface SearchProps {
  section: ContentSection;
  query: string;
}

/** When the search fails, it offers all posts in its place. */
function FoundPosts({ section, query, onRetry }: SearchProps & { onRetry: () => void }) {
  const pages = useHolder(() => createContentList({ portalId: section.type, query }));
  const { items, failure } = useHolderState(pages);
  if (failure && items.length === 0 && query !== "") return <ErrorView {...failure} onRetry={onRetry} />;
  return <ContentGrid pages={pages} label={text("all_posts")} empty={<NothingFound />} />;
}

function FoundCategories({ section, query, active }: SearchProps & { active: boolean }) {
  const categories = useHolder(
    () =>
      new RequestHolder((signal) =>
        new ContentRepository().readPortalCategories(section.type, query || undefined, signal),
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
