import type { LoadState } from "../../../core/state/load_state";
import { runRequest } from "../../../core/state/run_request";
import { StateHolder } from "../../../core/state/state_holder";
import { anySignal } from "../../../platform/signals/any_signal";
import { ContentRepository } from "../content_repository";

interface ContentFilterState {
  /** The items that the user has ticked, of whatever set, in the order in which he did. */
  readonly itemIds: readonly number[];
  /** How many contents they let through. */
  readonly count: LoadState<number>;
}

const nothingCounted = { status: "initial" } as const;

/** What the user wants to see of the contents. */
export class ContentFilterHolder extends StateHolder<ContentFilterState> {
  readonly #repository = new ContentRepository();
  #counting: AbortController | undefined;

  constructor() {
    super({ itemIds: [], count: nothingCounted });
  }

  async toggle(itemId: number): Promise<void> {
    const others = this.state.itemIds.filter((id) => id !== itemId);
    await this.#choose(others.length < this.state.itemIds.length ? others : [...others, itemId]);
  }

  async clear(): Promise<void> {
    await this.#choose([]);
  }

  async #choose(itemIds: readonly number[]): Promise<void> {
    this.#counting?.abort();
    this.emit({ itemIds, count: nothingCounted });
    if (itemIds.length === 0) return;
    const counting = new AbortController();
    this.#counting = counting;
    await runRequest(
      () => this.#repository.countFiltered(itemIds, anySignal([counting.signal, this.closeSignal])),
      (count) => {
        if (this.#counting === counting && !counting.signal.aborted) this.emit({ ...this.state, count });
      },
    );
  }
}
