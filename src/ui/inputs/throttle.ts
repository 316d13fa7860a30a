/** Keeps a busy user from sending a request for each key or tap. */
export class Throttle {
  readonly #delay: number;
  #open = true;
  #pending: ReturnType<typeof setTimeout> | undefined;

  /** The delay is in milliseconds. */
  constructor(delay: number) {
    this.#delay = delay;
  }

  /** Runs the action at once, and drops what comes before the delay is over. */
  run(action: () => void): void {
    if (!this.#open) return;
    this.#open = false;
    setTimeout(() => {
      this.#open = true;
    }, this.#delay);
    action();
  }

  /** Waits until no further call has come for the delay, then runs the last one. */
  debounce(action: () => void): void {
    this.cancel();
    this.#pending = setTimeout(action, this.#delay);
  }

  /** Drops the call that is still waiting. */
  cancel(): void {
    clearTimeout(this.#pending);
  }
}
