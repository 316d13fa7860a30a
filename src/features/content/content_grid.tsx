import { text } from "../../l10n/texts";
import { EmptyView } from "../../ui/feedback/empty_view";
import type { PagedItems } from "../../ui/lists/paged_items";
import { PagedList } from "../../ui/lists/paged_list";
import { Placeholder } from "../../ui/lists/placeholder";
import { ImageCard } from "../../ui/media/image_card";
import { openTarget } from "../../ui/screen/open_target";
import type { ContentSummary } from "./records/content_summary";

interface ContentGridProps<Key> {
  pages: PagedItems<ContentSummary, Key>;
  /** What a screen reader calls the list. */
  label: string;
  emptyMessage?: string;
}

/** Contents side by side, each with its picture and title. A tap opens one. */
export function ContentGrid<Key>({ pages, label, emptyMessage = text("no_content") }: ContentGridProps<Key>) {
  return (
    <PagedList
      pages={pages}
      label={label}
      columns={3}
      gap={10}
      columnGap={10}
      inset={22}
      rowHeight={165}
      refreshable
      renderItem={(content) => <ContentCard content={content} />}
      placeholder={<Placeholder shape="imageCard" />}
      empty={<EmptyView message={emptyMessage} />}
    />
  );
}

function ContentCard({ content: { id, title, image, kind } }: { content: ContentSummary }) {
  const open = () => openTarget({ screen: "content_details", values: { id } });
  return <ImageCard src={image} title={title} badge={kind} onPress={open} />;
}
