import { text } from "../../l10n/texts";
import { useHolder } from "../../ui/screen/use_holder";
import { ContentGrid } from "./content_grid";
import type { ContentFilter } from "./content_repository";
import { createContentFeed } from "./list_page/content_feed";

interface ShuffledContentsProps {
  filter: ContentFilter;
  label: string;
}

/** The contents that a filter lets through, in another order each time. */
export function ShuffledContents({ filter, label }: ShuffledContentsProps) {
  const pages = useHolder(() => createContentFeed(filter));
  return <ContentGrid pages={pages} label={label} emptyMessage={text("no_content_found")} />;
}
