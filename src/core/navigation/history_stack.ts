/** What the stack needs of the browser's history; tests give one of their own. */
export interface HistoryPort {
  /** The depth that the current entry was written with, 0 for an entry of before the app. */
  readonly depth: number;
  push(depth: number): void;
  /** Moves by some entries; `onMoved` is called when the browser has arrived. */
  go(steps: number): void;
  /** Called on the base entry: from now on the next back leaves the app. */
  letLeave(): void;
  onMoved(listener: () => void): () => void;
  /** The listener is called at each tap, before the tap does anything. */
  onTap(listener: () => void): () => void;
}

/** For so many milliseconds after a tap every browser takes a new entry for the user's. */
const tapCounts = 5000;

/**
 * Keeps the browser's history as deep as the app's stack: one entry for each route above a base entry. So the
 * system's back arrives here as a step down. The browser moves later than it is told to; until it has arrived,
 * further changes of the stack only change the goal.
 *
 * A phone's back passes by what a page has entered without a tap since the last back, and by other entries with it.
 * So what opens by itself gets its entry with the next tap, and what a back leaves open keeps the one it had.
 */
export class HistoryStack {
  readonly #port: HistoryPort;
  readonly #onBack: () => boolean;
  readonly #stopListening: ReadonlyArray<() => void>;
  #wanted = 0;
  /** The depth of the last entry. After a back it still lies ahead. */
  #last: number;
  #moving = false;
  #tapTime = Number.NEGATIVE_INFINITY;

  /** `onBack` closes what is on top and says whether the app stays. */
  constructor(port: HistoryPort, onBack: () => boolean) {
    this.#port = port;
    this.#onBack = onBack;
    this.#last = port.depth;
    this.#stopListening = [port.onMoved(() => this.#arrived()), port.onTap(() => this.#tapped())];
  }

  setDepth(depth: number): void {
    this.#wanted = depth;
    if (!this.#moving) this.#follow();
  }

  close(): void {
    for (const stop of this.#stopListening) stop();
  }

  /** How many entries the browser is away from where it belongs. */
  get #way(): number {
    return Math.min(this.#wanted, this.#last) - this.#port.depth;
  }

  #follow(): void {
    if (this.#way !== 0) {
      this.#moving = true;
      this.#port.go(this.#way);
      return;
    }
    this.#last = this.#port.depth;
    if (performance.now() - this.#tapTime > tapCounts) return;
    for (; this.#last < this.#wanted; this.#last += 1) this.#port.push(this.#last + 1);
  }

  #tapped(): void {
    this.#tapTime = performance.now();
    if (!this.#moving) this.#follow();
  }

  #arrived(): void {
    if (!this.#moving) {
      // Back, or several steps at once from the browser's own list. The stack calls setDepth for each route
      // that closes; "moving" holds the entries still until all are through.
      this.#moving = true;
      this.#tapTime = Number.NEGATIVE_INFINITY;
      let stays = true;
      for (let steps = this.#way; stays && steps > 0; steps -= 1) {
        const before = this.#wanted;
        stays = this.#onBack();
        // Nothing has closed: a guard has used the step, perhaps for a question that now lies on top.
        if (this.#wanted >= before) break;
      }
      if (!stays) {
        this.#last = 0;
        this.#port.letLeave();
      }
    }
    this.#moving = false;
    this.#follow();
  }
}
