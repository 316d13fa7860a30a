import { createRequestFailureFromException, type RequestFailure } from "../../../core/api/api_error";
import { loadSavedUser } from "../../../core/session/saved_user";
import { Notifier } from "../../../core/state/notifier";
import { isSameText } from "../../../l10n/searchable_text";
import { type MessageDraft, openMessageDraft } from "../../../ui/composer/message_draft";
import { type Page, PagedItems } from "../../../ui/lists/paged_items";
import type { ItemRef } from "../item_ref";
import { type Comment, insertComment, removeComment, withAnswers } from "./comment";
import { CommentRepository } from "./comment_repository";

type CommentChange = { readonly item: ItemRef } & (
  | { readonly sent: Comment; readonly answered?: Comment }
  | { readonly removedId: string }
);

/** Tells of each comment that the user has sent or deleted, and where. */
export const commentChanges = new Notifier<CommentChange | undefined>(undefined);

const day = 86_400_000;

const timeOf = ({ timestamp = 0 }: Comment): number => timestamp;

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
      await this.draft.send(
        async ({ text, answered }) => this.#tell(await this.#repository.send(text, answered?.id), answered),
        {
          find: async ({ text, answered }, last, signal) => {
            const found = await this.#findOwn(text, answered, last, signal);
            return found && this.#tell(found, answered);
          },
          last: this.#findLastTime(),
        },
      );
      return undefined;
    } catch (error) {
      // It may have arrived without an answer.
      void this.comments.refresh();
      return createRequestFailureFromException(error);
    }
  }

  /** On a bad line, the user may write before he sees the others. What he said days ago isn't what he sends now. */
  #findLastTime(): number {
    const times = withAnswers(this.comments.state.items).map(timeOf);
    return times.length > 0 ? Math.max(...times) : Date.now() - day;
  }

  #tell(sent: Comment, answered: Comment | undefined): Comment {
    commentChanges.value = { item: this.#item, sent, answered };
    return sent;
  }

  /** The user's own comment that says this, if it is a later one. An answer is on the page of what it answers. */
  async #findOwn(
    text: string,
    answered: Comment | undefined,
    last: number,
    signal: AbortSignal | undefined,
  ): Promise<Comment | undefined> {
    for (let next: number | null | undefined = null; next !== undefined; ) {
      const page: Page<Comment, number> = await this.#repository.readPage(next, signal);
      const comments = withAnswers(page.items);
      const found = comments.find(
        (comment) => this.isOwn(comment) && timeOf(comment) > last && isSameText(comment.text, text),
      );
      if (found || !answered || comments.some(({ id }) => id === answered.id)) return found;
      next = page.next;
    }
    return undefined;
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
