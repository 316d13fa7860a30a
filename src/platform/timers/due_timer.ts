/** Looked at again after this time at the latest: another window may have planned something, or the phone slept. */
const longestWait = 60_000;

/** Calls `check` when the first of some moments has come. */
export class DueTimer {
  readonly #check: () => unknown;
  #timer: ReturnType<typeof setTimeout> | undefined;

  constructor(check: () => unknown) {
    this.#check = check;
  }

  /** Milliseconds since 1970, in place of the earlier ones. */
  set(moments: readonly number[]): void {
    this.stop();
    const wait = Math.min(longestWait, ...moments.map((moment) => moment - Date.now()));
    this.#timer = setTimeout(this.#check, Math.max(0, wait));
  }

  stop(): void {
    clearTimeout(this.#timer);
  }
}
