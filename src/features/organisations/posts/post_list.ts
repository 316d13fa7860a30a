import { signedInNotifier } from "../../../core/session/signed_in_notifier";
import { type Page, PagedItems } from "../../../ui/lists/paged_items";
import { commentChanges, type ItemRef, markChanges } from "../../reactions";
import { OrganisationRepository, type PostFilter } from "../organisation_repository";
import type { OrganisationPost } from "../records/organisation_post";

/** So many are asked for by their numbers at once. With many more, the address gets too long for the service. */
const mostPostIds = 300;

interface PostPage {
  readonly page: number;
  /** Of posts that are asked for by their numbers, these are still to come. */
  readonly postIds?: readonly number[];
}

/**
 * Posts of organisations. They show as soon as they are there; how often each was liked follows. What the user
 * likes, bookmarks or comments on elsewhere changes here too.
 */
export class PostList extends PagedItems<OrganisationPost, PostPage> {
  constructor(filter: PostFilter) {
    const repository = new OrganisationRepository();
    const addMarks = async (posts: readonly OrganisationPost[]) => {
      try {
        const marks = await repository.readMarks(posts.map(postKey), this.closeSignal);
        const { items } = this.state;
        this.change(() =>
          items.map((post) => (posts.includes(post) ? { ...post, ...marks.get(post.id) } : post)),
        );
        // What the user has done to a post meanwhile is newer than the answer.
        const changed = items.filter((post) => marks.has(post.id) && !posts.includes(post));
        if (changed.length > 0) await addMarks(changed);
      } catch {
        // The posts can be read without their counts.
      }
    };
    const readPage = async (
      { page, postIds }: PostPage,
      signal: AbortSignal,
    ): Promise<Page<OrganisationPost, PostPage>> => {
      const asked = { ...filter, postIds: postIds?.slice(0, mostPostIds) };
      const items = await repository.readPosts(asked, page === 1 ? undefined : page, signal);
      if (items.length > 0) {
        void addMarks(items);
        return { items, next: { page: page + 1, postIds } };
      }
      const others = postIds?.slice(mostPostIds) ?? [];
      return others.length > 0 ? readPage({ page: 1, postIds: others }, signal) : { items };
    };
    const { postIds } = filter;
    const isLong = postIds && postIds.length > mostPostIds;
    // The newest come first, as in each answer.
    const first = { page: 1, postIds: isLong ? postIds.toSorted((one, other) => other - one) : postIds };
    super(readPage, first, postKey);
    this.atClose(markChanges.subscribe(this.#followMarks));
    this.atClose(commentChanges.subscribe(this.#followComments));
    // A user who signs in meanwhile has marks of his own.
    const markAnew = () => {
      if (this.state.items.length > 0) void addMarks(this.state.items);
    };
    this.atClose(signedInNotifier.subscribe(markAnew));
  }

  readonly #followMarks = (): void => {
    const { mark, item, isSet } = markChanges.value!;
    this.#changePost(item, ({ likes, isLiked }) => {
      if (mark === "bookmark") return { isBookmarked: isSet };
      return isSet === isLiked ? {} : { isLiked: isSet, likes: Math.max(0, likes + (isSet ? 1 : -1)) };
    });
  };

  readonly #followComments = (): void => {
    const change = commentChanges.value!;
    const added = "sent" in change ? 1 : -1;
    this.#changePost(change.item, ({ comments }) => ({ comments: Math.max(0, comments + added) }));
  };

  #changePost({ kind, id }: ItemRef, change: (post: OrganisationPost) => Partial<OrganisationPost>): void {
    if (kind !== "organization" || !this.state.items.some((post) => post.id === id)) return;
    this.change((posts) => posts.map((post) => (post.id === id ? { ...post, ...change(post) } : post)));
  }
}

const postKey = ({ id }: OrganisationPost) => id;
