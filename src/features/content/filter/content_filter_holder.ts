import type { LoadState } from "../../../core/state/load_state";
import { runRequest } from "../../../core/state/run_request";
import { StateHolder } from "../../../core/state/state_holder";
import { ContentRepository } from "../content_repository";
import type { FilterSet } from "../records/filter_set";

interface ContentFilterState {
  readonly sets: LoadState<readonly FilterSet[]>;
  /** The items of every set that the user has ticked, in the order in which he did. */
  readonly itemIds: readonly number[];
  /** How many contents they let through. */
  readonly count: LoadState<number>;
}

const nothingCounted = { status: "initial" } as const;

export class ContentFilterHolder extends StateHolder<ContentFilterState> {
  readonly #repository = new ContentRepository();
  #counting: AbortController | undefined;

  constructor() {
    super({ sets: { status: "loading" }, itemIds: [], count: nothingCounted });
  }

  async load(): Promise<void> {
    await runRequest(
      () => this.#repository.readFilterSets(),
      (sets) => this.emit({ ...this.state, sets }),
    );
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
    this.emit({ ...this.state, itemIds, count: nothingCounted });
    if (itemIds.length === 0) return;
    const counting = new AbortController();
    this.#counting = counting;
    await runRequest(
      () => this.#repository.countFiltered(itemIds, AbortSignal.any([counting.signal, this.closeSignal])),
      (count) => {
        if (this.#counting === counting && !counting.signal.aborted) this.emit({ ...this.state, count });
      },
    );
  }
}
