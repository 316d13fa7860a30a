import type { LoadState } from "../../../core/state/load_state";
import { runRequest } from "../../../core/state/run_request";
import { StateHolder } from "../../../core/state/state_holder";
import type { BookPart, PrayerListItem } from "../records/book_part";

interface FolderState {
  readonly isOpen: boolean;
  readonly texts: LoadState<readonly PrayerListItem[]>;
}

/** A part of a book whose texts are asked for when it opens for the first time. */
export class PrayerFolder extends StateHolder<FolderState> {
  readonly part: BookPart;
  readonly #readTexts: (part: number) => Promise<readonly PrayerListItem[]>;

  constructor(part: BookPart, readTexts: (part: number) => Promise<readonly PrayerListItem[]>) {
    super({ isOpen: false, texts: { status: "initial" } });
    this.part = part;
    this.#readTexts = readTexts;
  }

  async toggle(): Promise<void> {
    const { isOpen, texts } = this.state;
    if (texts.status === "success") this.emit({ texts, isOpen: !isOpen });
    else if (texts.status !== "loading") {
      await runRequest(
        () => this.#readTexts(this.part.id),
        (texts) => this.emit({ texts, isOpen: texts.status === "success" }),
      );
    }
  }
}
