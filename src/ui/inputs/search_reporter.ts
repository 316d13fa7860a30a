import { withoutEnds } from "../../l10n/searchable_text";
import { Throttle } from "./throttle";

/** Decides when a search field tells its screen of a changed text. */
export class SearchReporter {
  readonly #throttle: Throttle | undefined;
  #onChange: ((text: string) => void) | undefined;
  #lastReported = "";

  /** With a delay it waits for a pause of so many milliseconds in the typing. */
  constructor(delay?: number) {
    this.#throttle = delay ? new Throttle(delay) : undefined;
  }

  /** Tells each real change, without the blanks and signs around the words. Gives back what ends that. */
  follow(onChange: (text: string) => void): () => void {
    this.#onChange = onChange;
    return () => this.#throttle?.cancel();
  }

  /** Called with what the field holds after each change by typing. */
  typed(text: string): void {
    if (this.#throttle) this.#throttle.debounce(() => this.#report(text));
    else this.#report(text);
  }

  /** Called when the field was emptied by its button: no search that was typed before may follow. */
  cleared(): void {
    this.#throttle?.cancel();
    this.#lastReported = "";
  }

  #report(text: string): void {
    if (text === this.#lastReported && text.trim() !== "") return;
    this.#lastReported = text;
    this.#onChange?.(withoutEnds(text));
  }
}
