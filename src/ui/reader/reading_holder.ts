import { StateHolder } from "../../core/state/state_holder";
import { readAutoScrollSpeed, timeForHundredPixels } from "./auto_scroll_speed";
import { scrollEvenly } from "./scroll_evenly";
import { readPlace, showPlace, type TextPlace } from "./text_place";

interface ReadingState {
  /** The page shown, from 0 on. A text that isn't cut into pages has one. */
  readonly page: number;
  /** The text moves by itself. */
  readonly autoScrolls: boolean;
}

/** How long a page that was read to its end stays, and how long the next one waits before it moves. */
const beforeTurning = 2000;
const afterTurning = 3000;

/** In pixels: who has read the last line need not bring its translation into view. */
const belowLastLine = 100;

/** Where the user is in a text, whatever becomes of its look, and how the text moves by itself. */
export class ReadingHolder extends StateHolder<ReadingState> {
  /** The first row of each page. */
  readonly #starts: readonly number[];
  readonly #scrollers = new Map<number, HTMLElement>();
  #place: TextPlace;
  #run: AbortController | undefined;

  constructor(rowCounts: readonly number[], place: TextPlace = 0) {
    const starts = [0];
    for (const count of rowCounts.slice(0, -1)) starts.push(starts.at(-1)! + count);
    super({
      page: Math.max(
        0,
        starts.findLastIndex((start) => start <= place),
      ),
      autoScrolls: false,
    });
    this.#starts = starts;
    this.#place = place;
  }

  get pageCount(): number {
    return this.#starts.length;
  }

  /** Read anew: rows that have come into sight since the text last moved have other heights now. */
  get place(): TextPlace {
    this.#readPlace();
    return this.#place;
  }

  /** Whether the user has the end of the text before him. */
  get isReadToEnd(): boolean {
    const scroller = this.#scrollers.get(this.state.page);
    // The rows come a few at a time.
    if (!scroller || !this.#isLastPage() || scroller.querySelector("[data-unfinished]")) return false;
    return scroller.scrollTop + scroller.clientHeight + belowLastLine >= scroller.scrollHeight;
  }

  /** The first row in view of the page shown; nothing for the others. */
  rowInSight(page: number): number | undefined {
    return page === this.state.page ? Math.trunc(this.#place - this.#starts[page]!) : undefined;
  }

  /** Turns to a page. A text that moves by itself goes on there. */
  goToPage(page: number): void {
    if (!this.#turnTo(page) || !this.state.autoScrolls) return;
    this.#run?.abort();
    void this.#scrollOn();
  }

  toggleAutoScroll(): void {
    if (this.state.autoScrolls) this.stopAutoScroll();
    else this.startAutoScroll();
  }

  /** Does nothing with a text that is wholly in view. */
  startAutoScroll(): void {
    const scroller = this.#scrollers.get(this.state.page);
    if (this.state.autoScrolls || !scroller) return;
    if (this.#isLastPage() && scroller.scrollHeight <= scroller.clientHeight) return;
    this.emit({ ...this.state, autoScrolls: true });
    void this.#scrollOn();
  }

  stopAutoScroll(): void {
    this.#run?.abort();
    this.emit({ ...this.state, autoScrolls: false });
  }

  /** For the element in which a page scrolls. */
  connect(page: number, scroller: HTMLElement): () => void {
    this.#scrollers.set(page, scroller);
    if (page === this.state.page) this.restorePlace();
    const follow = () => page === this.state.page && this.#readPlace();
    scroller.addEventListener("scroll", follow);
    return () => {
      this.#scrollers.delete(page);
      scroller.removeEventListener("scroll", follow);
    };
  }

  /** Brings the text back to its place after its rows have changed their heights. */
  readonly restorePlace = (): void => {
    const { page } = this.state;
    const scroller = this.#scrollers.get(page);
    if (scroller) showPlace(scroller, this.#place - this.#starts[page]!);
  };

  override close(): void {
    this.#run?.abort();
    super.close();
  }

  #readPlace(): void {
    const { page } = this.state;
    const scroller = this.#scrollers.get(page);
    if (scroller) this.#place = this.#starts[page]! + readPlace(scroller);
  }

  #isLastPage(): boolean {
    return this.state.page === this.pageCount - 1;
  }

  #turnTo(page: number): boolean {
    const start = this.#starts[page];
    if (start === undefined || page === this.state.page) return false;
    const scroller = this.#scrollers.get(page);
    this.#place = start + (scroller ? readPlace(scroller) : 0);
    this.emit({ ...this.state, page });
    return true;
  }

  async #scrollOn(): Promise<void> {
    const run = new AbortController();
    this.#run = run;
    const pixelsPerMillisecond = 100 / timeForHundredPixels(readAutoScrollSpeed());
    const wait = (milliseconds: number) =>
      new Promise<void>((resolve) => setTimeout(() => run.signal.aborted || resolve(), milliseconds));
    for (;;) {
      await scrollEvenly(this.#scrollers.get(this.state.page)!, pixelsPerMillisecond, run.signal);
      if (this.#isLastPage()) return this.stopAutoScroll();
      await wait(beforeTurning);
      this.#turnTo(this.state.page + 1);
      await wait(afterTurning);
    }
  }
}
