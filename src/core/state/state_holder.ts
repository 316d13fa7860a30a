/**
 * The logic of a screen without its picture: a state, listeners that hear of each new one, and a close that
 * ends what is still running. Screens make their holders with `useHolder` and read them with `useHolderState`.
 */
export class StateHolder<State> {
  #state: State;
  #closed = false;
  readonly #listeners = new Set<() => void>();
  readonly #closing = new AbortController();

  constructor(initial: State) {
    this.#state = initial;
  }

  get state(): State {
    return this.#state;
  }

  get closed(): boolean {
    return this.#closed;
  }

  /** Ends with the holder: for requests, event listeners and timers that it started. */
  protected get closeSignal(): AbortSignal {
    return this.#closing.signal;
  }

  /** Does this with the close: mostly what `subscribe` has given back. */
  protected atClose(end: () => void): void {
    this.#closing.signal.addEventListener("abort", end);
  }

  /** Shows a new state. Late answers after the close are dropped. */
  protected emit(state: State): void {
    if (this.#closed || Object.is(state, this.#state)) return;
    this.#state = state;
    for (const listener of [...this.#listeners]) listener();
  }

  /** Calls the listener after each change and gives back what ends that. */
  readonly subscribe = (listener: () => void): (() => void) => {
    this.#listeners.add(listener);
    return () => this.#listeners.delete(listener);
  };

  close(): void {
    if (this.#closed) return;
    this.#closed = true;
    this.#closing.abort();
    this.#listeners.clear();
  }
}
