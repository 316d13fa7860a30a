import { createRequestFailureFromException, type RequestFailure } from "../../../core/api/api_error";
import { hasAccessToken } from "../../../core/session/session_tokens";
import { Notifier } from "../../../core/state/notifier";
import { StateHolder } from "../../../core/state/state_holder";
import type { ItemRef } from "../item_ref";
import { type Mark, MarkRepository } from "./mark_repository";

interface MarkChange {
  readonly mark: Mark;
  readonly item: ItemRef;
  readonly isSet: boolean;
  readonly markId?: string;
}

/** Tells of each like and bookmark that the user has set or taken away, wherever in the app. */
export const markChanges = new Notifier<MarkChange | undefined>(undefined);

interface MarkState {
  readonly isSet: boolean;
  readonly isWorking: boolean;
}

/** The signed-in user's like, or his bookmark, of one item. All holders of the same mark agree. */
export class MarkHolder extends StateHolder<MarkState> {
  readonly #repository = new MarkRepository();
  readonly #mark: Mark;
  readonly #item: ItemRef;
  #markId: string | undefined;
  #isKnown: boolean;
  #loading: Promise<void> | undefined;

  /** `isSet` where the list of an organisation's posts has told it; otherwise `load` asks for it. */
  constructor(mark: Mark, item: ItemRef, isSet?: boolean) {
    super({ isSet: isSet ?? false, isWorking: false });
    this.#mark = mark;
    this.#item = item;
    this.#isKnown = isSet !== undefined;
    this.atClose(markChanges.subscribe(this.#follow));
  }

  /** Where it can't be learnt, the item counts as not marked. */
  load(): Promise<void> {
    if (this.#isKnown || !hasAccessToken()) return Promise.resolve();
    this.#loading ??= this.#find().finally(() => {
      this.#loading = undefined;
    });
    return this.#loading;
  }

  /**
   * Does what the user sees the button do: sets the mark or takes it away. Gives what went wrong. A content's
   * bookmark is kept with the content's kind. A mark of an organisation's post shows at once, and goes back when the
   * service refuses.
   */
  async toggle(contentKindId?: number): Promise<RequestFailure | undefined> {
    const { isSet, isWorking } = this.state;
    if (isWorking) return undefined;
    this.emit({ isSet, isWorking: true });
    try {
      await this.load();
      if (this.state.isSet === isSet) await this.#change(!isSet, contentKindId);
      // An earlier try has arrived without an answer: the lists of bookmarks don't know of it yet.
      else this.#tell(!isSet, this.#markId);
      return undefined;
    } catch (error) {
      // The service may have done it all the same: the next tap asks first. Of organisations' posts it can't.
      this.#isKnown = this.#item.kind === "organization";
      return createRequestFailureFromException(error);
    } finally {
      this.emit({ ...this.state, isWorking: false });
    }
  }

  async #find(): Promise<void> {
    try {
      const markId = await this.#repository.find(this.#mark, this.#item, this.closeSignal);
      // What the user has done meanwhile is newer.
      if (!this.#isKnown) this.#show(markId !== undefined, markId);
    } catch {}
  }

  async #change(isSet: boolean, contentKindId: number | undefined): Promise<void> {
    const [mark, item] = [this.#mark, this.#item];
    if (item.kind === "organization") return this.#changeAtOnce(isSet);
    if (isSet) {
      const markId = await this.#repository.add(mark, item, contentKindId);
      // Without its id, a mark could not be taken away.
      this.#tell(markId !== undefined, markId);
    } else {
      await this.#repository.remove(mark, item, this.#markId);
      this.#tell(isSet);
    }
  }

  /** Organisations' posts need no id to take a mark away. */
  async #changeAtOnce(isSet: boolean): Promise<void> {
    const [mark, item] = [this.#mark, this.#item];
    this.#tell(isSet);
    try {
      await (isSet ? this.#repository.add(mark, item) : this.#repository.remove(mark, item));
      // A list that has asked the service meanwhile has learnt how it was before.
      this.#tell(isSet);
    } catch (error) {
      this.#tell(!isSet);
      throw error;
    }
  }

  #tell(isSet: boolean, markId?: string): void {
    markChanges.value = { mark: this.#mark, item: this.#item, isSet, markId };
  }

  readonly #follow = (): void => {
    const { mark, item, isSet, markId } = markChanges.value!;
    if (mark !== this.#mark || item.kind !== this.#item.kind || item.id !== this.#item.id) return;
    this.#show(isSet, markId);
  };

  #show(isSet: boolean, markId: string | undefined): void {
    this.#isKnown = true;
    this.#markId = markId;
    this.emit({ ...this.state, isSet });
  }
}
