import type { ReactNode } from "react";
import { pushScreenRoute } from "../../core/navigation/navigation";
import { text } from "../../l10n/texts";
import { EmptyView } from "../../ui/feedback/empty_view";
import type { PagedItems } from "../../ui/lists/paged_items";
import { PagedList } from "../../ui/lists/paged_list";
import { Placeholder } from "../../ui/lists/placeholder";
import { Skeleton } from "../../ui/lists/skeleton";
import { ImageCard } from "../../ui/media/image_card";
import type { ContentSummary } from "./records/content_summary";

interface ContentGridProps<Key> {
  pages: PagedItems<ContentSummary, Key>;
  /** What a screen reader calls the list. */
  label: string;
  emptyMessage?: string;
  /** Stands in the message's place. */
  empty?: ReactNode;
  /** Shows the pictures alone, each in its own proportions. */
  mosaic?: boolean;
}

/** Contents side by side, each with its picture and title. A tap opens one. */
export function ContentGrid<Key>({
  pages,
  label,
  emptyMessage = text("no_content"),
  empty = <EmptyView message={emptyMessage} />,
  mosaic,
}: ContentGridProps<Key>) {
  if (mosaic) {
    return (
      <PagedList
        mosaic
        pages={pages}
        label={label}
        gap={5}
        inset={22}
        refreshable
        renderItem={(content) => <PhotoCard content={content} />}
        placeholder={<Skeleton ratio={0.85} />}
        empty={empty}
      />
    );
  }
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
      empty={empty}
    />
  );
}

interface CardProps {
  content: ContentSummary;
}

const ContentCard = ({ content: { id, title, image, kind } }: CardProps) => (
  <ImageCard src={image} title={title} badge={kind} onPress={() => openContent(id)} />
);

const PhotoCard = ({ content: { id, title, image } }: CardProps) => (
  <ImageCard src={image} label={title} onPress={() => openContent(id)} />
);

const openContent = (id: number) => pushScreenRoute("content_details", { id });
