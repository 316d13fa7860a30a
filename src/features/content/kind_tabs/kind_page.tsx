import { pushScreenRoute } from "../../../core/navigation/navigation";
import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { Tabs } from "../../../ui/inputs/tabs";
import { type ListSort, listSorts } from "../../../ui/lists/list_sort";
import { useHolder } from "../../../ui/screen/use_holder";
import { CategoryBrowser } from "../categories/category_browser";
import { ContentRepository } from "../content_repository";
import type { TabKind } from "../content_tabs";
import { ListedContents } from "../listed_contents";

/** What a kind's page shows. */
export type KindPart = "posts" | "categories";
const parts: readonly KindPart[] = ["posts", "categories"];

const partSorts: Readonly<Record<KindPart, readonly ListSort[]>> = {
  posts: listSorts,
  categories: ["newest", "chosen"],
};

/** The orders in which the service has them. Of all kinds together it knows none that were chosen. */
export const sortsOf = (kind: TabKind, part: KindPart): readonly ListSort[] =>
  partSorts[part].filter((sort) => sort !== "chosen" || kind);

export const sortOf = (kind: TabKind, part: KindPart, wanted: ListSort): ListSort =>
  sortsOf(kind, part).includes(wanted) ? wanted : "newest";

interface KindPageProps {
  kind: TabKind;
  part: KindPart;
  onPart: (part: KindPart) => void;
  /** What the user has chosen, where it can be had. */
  wantedSort: ListSort;
  /** Whether its tab is the one shown. */
  active: boolean;
}

/** The contents of a kind, as a list and by category. */
export const KindPage = ({ kind, part, onPart, wantedSort, active }: KindPageProps) => {
  const sort = sortOf(kind, "posts", wantedSort);
  const categorySort = sortOf(kind, "categories", wantedSort);
  return (
    <Tabs
      // A finger turns the kinds.
      locked
      inset={22}
      height={50}
      label={text(kind?.name ?? "all")}
      selected={parts.indexOf(part)}
      onSelect={(place) => onPart(parts[place]!)}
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
            <KindCategories
              key={categorySort}
              kind={kind}
              isChosen={categorySort === "chosen"}
              active={active && part === "categories"}
            />
          ),
        },
      ]}
    />
  );
};

interface KindCategoriesProps {
  kind: TabKind;
  /** Shows those alone that the editors put forward. */
  isChosen: boolean;
  active: boolean;
}

function KindCategories({ kind, isChosen, active }: KindCategoriesProps) {
  const categories = useHolder(
    () => new RequestHolder((signal) => new ContentRepository().readCategories(kind, isChosen, signal)),
  );
  return (
    <CategoryBrowser
      categories={categories}
      active={active}
      onOpen={({ id, name }) => pushScreenRoute("ContentCategoryScreen", { id, name, kind })}
    />
  );
}
