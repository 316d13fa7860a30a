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
    const timer = setTimeout(
      () => {
        const check = () => this.#timer === timer && this.#check();
        if (globalThis.document?.hidden) inTaskOfItsOwn(check);
        else check();
      },
      Math.max(0, wait),
    );
    this.#timer = timer;
  }

  stop(): void {
    clearTimeout(this.#timer);
    this.#timer = undefined;
  }
}

/**
 * Out of sight, browsers hold back a timer that was set by a timer, by up to a minute. One that is set after a message
 * comes in time.
 */
function inTaskOfItsOwn(work: () => unknown): void {
  const { port1, port2 } = new MessageChannel();
  port1.onmessage = () => {
    port1.close();
    work();
  };
  port2.postMessage(undefined);
}
