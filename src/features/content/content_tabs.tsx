import { text } from "../../l10n/texts";
import { Tabs } from "../../ui/inputs/tabs";
import { useHolder } from "../../ui/screen/use_holder";
import { ContentGrid } from "./content_grid";
import type { ContentFilter } from "./content_repository";
import { type ContentOrder, createContentList } from "./create_content_list";
import { type ContentKind, contentKinds } from "./records/content_kind";

/** Undefined for the tab of all contents. */
export type TabKind = ContentKind | undefined;

const tabKinds: readonly TabKind[] = [undefined, ...contentKinds];

interface ContentTabsProps {
  selected: TabKind;
  onSelect: (kind: TabKind) => void;
  filter?: ContentFilter;
  order?: ContentOrder;
}

/** A tab for each kind of contents. They load when they are first opened, and anew for another filter or order. */
export function ContentTabs({ selected, onSelect, filter, order }: ContentTabsProps) {
  return (
    <Tabs
      look="strip"
      inset={22}
      label={text("content")}
      selected={tabKinds.findIndex((kind) => kind?.id === selected?.id)}
      onSelect={(place) => onSelect(tabKinds[place])}
      tabs={tabKinds.map((kind) => ({
        title: text(kind?.name ?? "all"),
        icon: kind?.icon ?? "star",
        content: (
          <Contents key={JSON.stringify([filter, order])} filter={{ ...filter, kind }} order={order} />
        ),
      }))}
    />
  );
}

function Contents({ filter, order }: { filter: ContentFilter; order?: ContentOrder }) {
  const pages = useHolder(() => createContentList(filter, order));
  return (
    <ContentGrid
      pages={pages}
      label={text(filter.kind?.name ?? "all")}
      emptyMessage={text("no_content_found")}
    />
  );
}
