/** What the stack needs of the browser's history; tests give one of their own. */
export interface HistoryPort {
  /** The depth that the current entry was written with, 0 for an entry of before the app. */
  readonly depth: number;
  push(depth: number): void;
  /** Moves by some entries; `onMoved` is called when the browser has arrived. */
  go(steps: number): void;
  /** Leaves the app. */
  leave(): void;
  onMoved(listener: () => void): () => void;
}

/**
 * Keeps the browser's history as deep as the app's stack: one entry for each route above a base entry. So the
 * system's back arrives here as a step down. The browser moves later than it is told to; until it has arrived,
 * further changes of the stack only change the goal.
 */
export class HistoryStack {
  readonly #port: HistoryPort;
  readonly #onBack: () => boolean;
  readonly #stopListening: () => void;
  #wanted = 0;
  #moving = false;

  /** `onBack` closes what is on top and says whether the app stays. */
  constructor(port: HistoryPort, onBack: () => boolean) {
    this.#port = port;
    this.#onBack = onBack;
    this.#stopListening = port.onMoved(() => this.#arrived());
  }

  setDepth(depth: number): void {
    this.#wanted = depth;
    if (!this.#moving) this.#follow();
  }

  close(): void {
    this.#stopListening();
  }

  #follow(): void {
    const { depth } = this.#port;
    if (depth > this.#wanted) {
      this.#moving = true;
      this.#port.go(this.#wanted - depth);
      return;
    }
    for (let next = depth + 1; next <= this.#wanted; next += 1) this.#port.push(next);
  }

  #arrived(): void {
    if (this.#moving) {
      this.#moving = false;
    } else {
      // Back, or several steps at once from the browser's own list. The stack calls setDepth for each route
      // that closes; "moving" holds the entries still until all are through.
      this.#moving = true;
      let stays = true;
      while (stays && this.#port.depth < this.#wanted) {
        const before = this.#wanted;
        stays = this.#onBack();
        // Nothing has closed: a guard has used the step, perhaps for a question that now lies on top.
        if (this.#wanted >= before) break;
      }
      this.#moving = false;
      if (!stays) {
        this.#port.leave();
        return;
      }
    }
    this.#follow();
  }
}
