import type { RefObject } from "react";
import { text } from "../../../l10n/texts";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { PagedList } from "../../../ui/lists/paged_list";
import { Placeholder } from "../../../ui/lists/placeholder";
import type { RowHeights } from "../../../ui/lists/virtual_rows";
import { PostCard } from "./post_card";
import type { PostList } from "./post_list";

interface PostsViewProps {
  posts: PostList;
  label: string;
  heights?: RefObject<RowHeights>;
}

/** Posts one below the other. */
export const PostsView = ({ posts, label, heights }: PostsViewProps) => (
  <PagedList
    pages={posts}
    label={label}
    heights={heights}
    gap={10}
    inset={22}
    rowHeight={460}
    refreshable
    renderItem={(post) => <PostCard post={post} />}
    placeholder={<Placeholder shape="post" />}
    empty={<EmptyView message={text("organization_channel_is_empty")} />}
  />
);
