import {
  createRequestFailureFromException,
  ExplainedError,
  type RequestFailure,
} from "../../../core/api/api_error";
import { loadSavedUser } from "../../../core/session/saved_user";
import { Notifier } from "../../../core/state/notifier";
import { type MessageDraft, openMessageDraft } from "../../../ui/composer/message_draft";
import { PagedItems } from "../../../ui/lists/paged_items";
import type { ItemRef } from "../item_ref";
import { type Comment, insertComment, removeComment } from "./comment";
import { CommentRepository } from "./comment_repository";

type CommentChange = { readonly item: ItemRef } & (
  | { readonly sent: Comment; readonly answered?: Comment }
  | { readonly removedId: string }
);

/** Tells of each comment that the user has sent or deleted, and where. */
export const commentChanges = new Notifier<CommentChange | undefined>(undefined);

/** The comments on one item, and the one that the user is writing. */
export class CommentsHolder {
  readonly comments: PagedItems<Comment, number | null>;
  readonly draft: MessageDraft<Comment>;
  readonly #item: ItemRef;
  readonly #repository: CommentRepository;
  readonly #userId = loadSavedUser()?.id;
  readonly #stopFollowing: () => void;

  constructor(item: ItemRef) {
    this.#item = item;
    this.draft = openMessageDraft(`comment ${item.kind} ${item.id}`);
    const { text, answered } = this.draft.state;
    // An answer that was never begun.
    if (answered && !text.trim()) this.answer(undefined);
    this.#repository = new CommentRepository(item);
    this.comments = new PagedItems<Comment, number | null>(
      (lastTime, signal) => this.#repository.readPage(lastTime, signal),
      null,
      ({ id }) => id,
    );
    this.#stopFollowing = commentChanges.subscribe(this.#follow);
  }

  isOwn({ authorId }: Comment): boolean {
    return authorId !== undefined && authorId === this.#userId;
  }

  /** Names a comment to those who look after them. */
  describe({ id, author, text }: Comment): string {
    return `comment ${id} (${this.#item.kind} ${this.#item.id})\n${author}: ${text}`;
  }

  /** Makes an answer of what is being written, or no longer one. */
  answer(answered: Comment | undefined): void {
    this.draft.answer(answered && { ...answered, answers: [] });
  }

  /** Sends the text as it was typed, unless it is blank. It stays when that fails. */
  async send(): Promise<RequestFailure | undefined> {
    try {
      await this.draft.send(async ({ text, answered }) => {
        const sent = await this.#repository.send(text, answered?.id);
        commentChanges.value = { item: this.#item, sent, answered };
        return sent;
      });
      return undefined;
    } catch (error) {
      // It may have arrived without an answer. What stood there before must not seem to say that it has not.
      if (error instanceof ExplainedError) void this.comments.load();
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

  close(): void {
    this.#stopFollowing();
    this.comments.close();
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
    const { answered } = this.draft.state;
    if ("removedId" in change && answered?.id === change.removedId) this.answer(undefined);
  };
}
