import { text } from "../../l10n/texts";
import type { ListSort } from "../../ui/lists/list_sort";
import { useHolder } from "../../ui/screen/use_holder";
import { ContentGrid } from "./content_grid";
import type { ContentFilter } from "./content_repository";
import { createContentList } from "./create_content_list";

interface ListedContentsProps {
  /** For others, the component needs another key. */
  filter: ContentFilter;
  sort?: ListSort;
  emptyMessage?: string;
  mosaic?: boolean;
}

/** The contents that a filter lets through. */
export function ListedContents({
  filter,
  sort,
  emptyMessage = text("no_content_found"),
  mosaic,
}: ListedContentsProps) {
  const pages = useHolder(() => createContentList(filter, sort));
  return (
    <ContentGrid
      pages={pages}
      label={text(filter.kind?.name ?? "all")}
      emptyMessage={emptyMessage}
      mosaic={mosaic}
    />
  );
}
