import { signedInNotifier } from "../../../core/session/signed_in_notifier";
import { PagedItems } from "../../../ui/lists/paged_items";
import { commentChanges, type ItemRef, markChanges } from "../../reactions";
import { OrganisationRepository, type PostFilter } from "../organisation_repository";
import type { OrganisationPost } from "../records/organisation_post";

/**
 * Posts of organisations. They show as soon as they are there; how often each was liked follows. What the user
 * likes, bookmarks or comments on elsewhere changes here too.
 */
export class PostList extends PagedItems<OrganisationPost> {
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
    super(
      async (page, signal) => {
        const items = await repository.readPosts(filter, page === 1 ? undefined : page, signal);
        if (items.length > 0) void addMarks(items);
        return { items, next: items.length > 0 ? page + 1 : undefined };
      },
      1,
      postKey,
    );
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
