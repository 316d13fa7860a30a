import type { Key as ItemKey } from "react";
import { createRequestFailureFromException, type RequestFailure } from "../../core/api/api_error";
import { StateHolder } from "../../core/state/state_holder";

/** One page of a list and what to ask for next; without a next key it was the last one. */
export interface Page<Item, Key> {
  readonly items: readonly Item[];
  readonly next?: Key;
}

export interface PagedItemsState<Item> {
  readonly items: readonly Item[];
  readonly status: "initial" | "loading" | "success" | "error";
  readonly hasNext: boolean;
  /** Why the last request failed. */
  readonly failure?: RequestFailure;
}

const nothingLoaded: PagedItemsState<never> = { items: [], status: "initial", hasNext: false };

/**
 * The items of a list that comes page by page, each of them once, however often the pages repeat it. A page key is
 * whatever the source asks for its next page with.
 */
export class PagedItems<Item, Key = number> extends StateHolder<PagedItemsState<Item>> {
  /** What tells an item from the others, such as its id. */
  readonly itemKey: (item: Item) => ItemKey;
  readonly #fetchPage: (key: Key, signal: AbortSignal) => Promise<Page<Item, Key>>;
  readonly #firstKey: Key;
  #next: Key | undefined;
  #isOnePage = true;
  #running: AbortController | undefined;
  #retry: () => Promise<void> = () => this.load();

  constructor(
    fetchPage: (key: Key, signal: AbortSignal) => Promise<Page<Item, Key>>,
    firstKey: Key,
    itemKey: (item: Item) => ItemKey,
  ) {
    super(nothingLoaded);
    this.itemKey = itemKey;
    this.#fetchPage = fetchPage;
    this.#firstKey = firstKey;
  }

  /** Starts anew, such as for another filter: what was shown goes at once. */
  load(): Promise<void> {
    this.#next = undefined;
    this.#isOnePage = true;
    this.emit(nothingLoaded);
    return this.#run(this.#firstKey, false, () => this.load());
  }

  /** Loads the first page again; what is shown stays until it has come. */
  refresh(): Promise<void> {
    return this.#run(this.#firstKey, false, () => this.refresh());
  }

  /** For a user who signs in or out. Who has gone on to further pages keeps them, and his place. */
  async renew(): Promise<void> {
    if (this.state.status === "error") await this.retry();
    else if (this.#isOnePage) await this.refresh();
  }

  /** Appends the next page, when there is one and nothing is being loaded. */
  async loadNext(): Promise<void> {
    if (this.state.status === "loading" || this.#next === undefined) return;
    await this.#run(this.#next, true, () => this.loadNext());
  }

  /** Repeats the request that failed. */
  retry(): Promise<void> {
    return this.#retry();
  }

  /** Changes what is shown without a request, such as after the user has deleted or liked an item. */
  change(change: (items: readonly Item[]) => readonly Item[]): void {
    this.emit({ ...this.state, items: this.#onceEach(change(this.state.items)) });
  }

  override close(): void {
    this.#running?.abort();
    super.close();
  }

  async #run(key: Key, appends: boolean, retry: () => Promise<void>): Promise<void> {
    this.#running?.abort();
    const running = new AbortController();
    this.#running = running;
    this.#retry = retry;
    this.emit({ ...this.state, status: "loading", failure: undefined });
    try {
      const page = await this.#fetchPage(key, running.signal);
      if (this.#running !== running) return;
      const known = appends ? this.state.items : [];
      const items = this.#onceEach([...known, ...page.items]);
      // A source may begin anew after its last page: what adds nothing ends the list.
      this.#next = items.length > known.length ? page.next : undefined;
      this.#isOnePage = !appends;
      this.emit({ items, status: "success", hasNext: this.#next !== undefined });
    } catch (error) {
      if (this.#running !== running) return;
      this.emit({ ...this.state, status: "error", failure: createRequestFailureFromException(error) });
    }
  }

  #onceEach(items: readonly Item[]): readonly Item[] {
    const keys = new Set<ItemKey>();
    return items.filter((item) => {
      const key = this.itemKey(item);
      return !keys.has(key) && keys.add(key);
    });
  }
}
