import { useState } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { Tabs } from "../../../ui/inputs/tabs";
import type { ListSort } from "../../../ui/lists/list_sort";
import { useHolder } from "../../../ui/screen/use_holder";
import { CategoryBrowser } from "../categories/category_browser";
import { ContentRepository } from "../content_repository";
import type { TabKind } from "../content_tabs";
import { ListedContents } from "../listed_contents";

interface KindPageProps {
  kind: TabKind;
  sort: ListSort;
  /** Whether its tab is the one shown. */
  active: boolean;
}

/** The contents of a kind, as a list and by category. */
export function KindPage({ kind, sort, active }: KindPageProps) {
  const [tab, setTab] = useState(0);
  const categories = useHolder(
    () => new RequestHolder((signal) => new ContentRepository().readCategories(kind, signal)),
  );
  return (
    <Tabs
      // A finger turns the kinds.
      locked
      inset={22}
      height={50}
      label={text(kind?.name ?? "all")}
      selected={tab}
      onSelect={setTab}
      tabs={[
        {
          title: text("all_posts"),
          content: (
            <ListedContents key={sort} filter={{ kind }} sort={sort} mosaic={kind?.name === "photo"} />
          ),
        },
        {
          title: text("all_categories"),
          content: (
            <CategoryBrowser
              categories={categories}
              active={active && tab === 1}
              onOpen={({ id, name }) => pushScreenRoute("ContentCategoryScreen", { id, name, kind })}
            />
          ),
        },
      ]}
    />
  );
}
