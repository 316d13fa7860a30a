import { Throttle } from "./throttle";

interface SearchReporterOptions {
  /** What the field holds now. */
  readText: () => string;
  /** Told of each real change, without the blanks around the text. */
  onChange: (text: string) => void;
  /** Wait for a pause of this many milliseconds in the typing. */
  delay?: number;
}

/** Decides when a search field tells its screen of a changed text. */
export class SearchReporter {
  readonly #options: SearchReporterOptions;
  readonly #throttle: Throttle | undefined;
  #lastReported = "";

  constructor(options: SearchReporterOptions) {
    this.#options = options;
    this.#throttle = options.delay ? new Throttle(options.delay) : undefined;
  }

  /** Called after each change of the field by typing. */
  typed(): void {
    if (this.#throttle) this.#throttle.debounce(() => this.#report());
    else this.#report();
  }

  /** Called when the field was emptied by its button: no search that was typed before may follow. */
  cleared(): void {
    this.#throttle?.cancel();
    this.#lastReported = "";
  }

  close(): void {
    this.#throttle?.cancel();
  }

  #report(): void {
    const text = this.#options.readText();
    if (text === this.#lastReported && text.trim() !== "") return;
    this.#lastReported = text;
    this.#options.onChange(text.trim());
  }
}
