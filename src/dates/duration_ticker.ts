/**
 * Counts a length of time down to 0, second by second. It is made stopped, can be started again at any time,
 * and after a reset it is done with.
 */
export class DurationTicker {
  /** Runs a second after the count has reached 0, or at once when there is nothing to count. */
  onFinished: (() => void) | null = null;

  readonly #readRemaining: () => Promise<number>;
  readonly #listeners = new Set<(remaining: number) => void>();
  #remaining: number | null = null;
  #timer: ReturnType<typeof setInterval> | undefined;
  /** Tells a start whose reading took so long that the ticker was started again or reset. */
  #run = 0;
  #isReset = false;

  /** `readRemaining` tells at each start how many milliseconds are left. */
  constructor(readRemaining: () => Promise<number>) {
    this.#readRemaining = readRemaining;
  }

  /** The milliseconds left; null before the first start. */
  get remaining(): number | null {
    return this.#remaining;
  }

  /** Calls the listener with every new remaining time, until the function that it returns is called. */
  subscribe(listener: (remaining: number) => void): () => void {
    this.#listeners.add(listener);
    return () => this.#listeners.delete(listener);
  }

  async start(): Promise<void> {
    if (this.#isReset) return;
    this.#stop();
    const run = this.#run;
    const remaining = Math.max(0, await this.#readRemaining());
    if (run !== this.#run) return;
    this.#publish(remaining);
    if (remaining === 0) {
      this.onFinished?.();
      return;
    }
    const end = Date.now() + remaining;
    this.#timer = setInterval(() => this.#tick(end), 1000);
  }

  reset(): void {
    this.#stop();
    this.#isReset = true;
    this.onFinished = null;
    this.#publish(0);
    this.#listeners.clear();
  }

  #stop(): void {
    clearInterval(this.#timer);
    this.#run += 1;
  }

  #tick(end: number): void {
    const remaining = this.#remaining ?? 0;
    if (remaining <= 0) {
      this.#stop();
      this.onFinished?.();
      return;
    }
    // The timer of an app in the background rests: the clock tells how many seconds it has missed.
    const seconds = Math.min(Math.floor(remaining / 1000) - 1, Math.ceil((end - Date.now()) / 1000));
    this.#publish(Math.max(0, seconds * 1000));
  }

  #publish(remaining: number): void {
    this.#remaining = remaining;
    for (const listener of [...this.#listeners]) listener(remaining);
  }
}
