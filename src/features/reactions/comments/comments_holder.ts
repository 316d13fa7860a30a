import { createRequestFailureFromException, type RequestFailure } from "../../../core/api/api_error";
import { loadSavedUser } from "../../../core/session/saved_user";
import { Notifier } from "../../../core/state/notifier";
import { StateHolder } from "../../../core/state/state_holder";
import { PagedItems } from "../../../ui/lists/paged_items";
import type { ItemRef } from "../item_ref";
import { type Comment, countComments, insertComment, removeComment } from "./comment";
import { CommentRepository } from "./comment_repository";

type CommentChange = { readonly item: ItemRef } & (
  | { readonly sent: Comment; readonly answered?: Comment }
  | { readonly removedId: string }
);

/** Tells of each comment that the user has sent or deleted, and where. */
export const commentChanges = new Notifier<CommentChange | undefined>(undefined);

interface CommentsState {
  /** What the user is writing. */
  readonly text: string;
  /** The comment that it answers. */
  readonly answered?: Comment;
  readonly sending: "idle" | "running" | "failed";
}

/** The comments on one item, and the one that the user is writing. */
export class CommentsHolder extends StateHolder<CommentsState> {
  readonly comments: PagedItems<Comment, number | null>;
  readonly #item: ItemRef;
  readonly #repository: CommentRepository;
  readonly #userId = loadSavedUser()?.id;

  constructor(item: ItemRef) {
    super({ text: "", sending: "idle" });
    this.#item = item;
    this.#repository = new CommentRepository(item);
    this.comments = new PagedItems<Comment, number | null>(
      (lastTime, signal) => this.#repository.readPage(lastTime, signal),
      null,
      ({ id }) => id,
    );
    this.closeSignal.addEventListener("abort", commentChanges.subscribe(this.#follow));
  }

  /** How many comments there are, once all of them have been loaded. */
  get count(): number | undefined {
    const { items, status, hasNext } = this.comments.state;
    return status === "success" && !hasNext ? countComments(items) : undefined;
  }

  isOwn({ authorId }: Comment): boolean {
    return authorId !== undefined && authorId === this.#userId;
  }

  /** Names a comment to those who look after them. */
  describe({ id, author, text }: Comment): string {
    return `comment ${id} (${this.#item.kind} ${this.#item.id})\n${author}: ${text}`;
  }

  write(text: string): void {
    this.emit({ ...this.state, text, sending: "idle" });
  }

  /** Makes an answer of what is being written, or no longer one. */
  answer(answered: Comment | undefined): void {
    this.emit({ ...this.state, answered });
  }

  /** Sends the text as it was typed, unless it is blank. It stays when that fails. */
  async send(): Promise<RequestFailure | undefined> {
    const { text, answered, sending } = this.state;
    if (sending === "running" || !text.trim()) return undefined;
    this.emit({ ...this.state, sending: "running" });
    try {
      const sent = await this.#repository.send(text, answered?.id);
      this.emit({ text: "", sending: "idle" });
      commentChanges.value = { item: this.#item, sent, answered };
      return undefined;
    } catch (error) {
      this.emit({ ...this.state, sending: "failed" });
      return createRequestFailureFromException(error);
    }
  }

  async remove({ id }: Comment): Promise<RequestFailure | undefined> {
    try {
      await this.#repository.remove(id);
      commentChanges.value = { item: this.#item, removedId: id };
      return undefined;
    } catch (error) {
      return createRequestFailureFromException(error);
    }
  }

  override close(): void {
    this.comments.close();
    super.close();
  }

  readonly #follow = (): void => {
    const change = commentChanges.value!;
    if (change.item.kind !== this.#item.kind || change.item.id !== this.#item.id) return;
    const { status, items } = this.comments.state;
    // A first page that is still on its way may lack the new comment.
    if (status === "loading" && items.length === 0) {
      void this.comments.load();
      return;
    }
    this.comments.change((comments) =>
      "sent" in change
        ? insertComment(comments, change.sent, change.answered)
        : removeComment(comments, change.removedId),
    );
    const { answered } = this.state;
    if ("removedId" in change && answered?.id === change.removedId) this.answer(undefined);
  };
}
