/** How long, in milliseconds, a sound that the line has cut off is tried again by itself, and how often. */
const longestGap = 600_000;
const timeBetweenTries = 5000;

/** A file that always breaks off at the same byte may get a little further there. */
const smallestAdvance = 2000;

/** What has cut a sound off. As long as it lasts, the sound is tried again by itself. */
export class Gap {
  readonly #place: number;
  readonly #end = Date.now() + longestGap;
  #triesLeft: number;
  #nextTry = 0;

  constructor(place: number, mostTries = Number.POSITIVE_INFINITY) {
    this.#place = place;
    this.#triesLeft = mostTries;
  }

  /** When it no longer does, the user is told instead. */
  get lasts(): boolean {
    return this.#triesLeft > 0 && Date.now() < this.#end;
  }

  /** A sound that gets no further is still in the same gap. */
  isOverAt(position: number): boolean {
    return position > this.#place + smallestAdvance;
  }

  /** The first try may begin at once. */
  async waitForNextTry(): Promise<void> {
    const delay = this.#nextTry - Date.now();
    if (delay > 0) await new Promise((resolve) => setTimeout(resolve, delay));
    this.#nextTry = Date.now() + timeBetweenTries;
  }

  countTry(): void {
    this.#triesLeft -= 1;
  }
}
