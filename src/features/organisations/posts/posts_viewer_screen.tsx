import { Screen } from "../../../ui/screen/screen";
import { useHolder } from "../../../ui/screen/use_holder";
import { PostList } from "./post_list";
import { PostsView } from "./posts_view";

export interface PostsViewerArguments {
  readonly postIds: readonly number[];
  /** Of the screen. */
  readonly title: string;
}

/** Some posts that belong together. */
export function PostsViewerScreen({ args: { postIds, title } }: { args: PostsViewerArguments }) {
  const posts = useHolder(() => new PostList({ postIds }));
  return (
    <Screen title={title}>
      <PostsView posts={posts} label={title} />
    </Screen>
  );
}
