import { describeFault } from "../../../core/api/api_error";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import type { LoadState } from "../../../core/state/load_state";
import { StateHolder } from "../../../core/state/state_holder";
import { text } from "../../../l10n/texts";
import { nextPaint } from "../../../ui/screen/next_paint";
import { rowChanges } from "./row_changes";

/** What is read from the notes and reminders. It is read anew after each of their changes, and shown until then. */
export class LiveRows<Data> extends StateHolder<LoadState<Data>> {
  readonly #read: () => Promise<Data>;
  readonly #readStart: (() => Promise<Data>) | undefined;
  #lastLoad = 0;

  /** `readStart` reads the first rows of a long list, which then shows without waiting for the others. */
  constructor(read: () => Promise<Data>, readStart?: () => Promise<Data>) {
    super({ status: "initial" });
    this.#read = read;
    this.#readStart = readStart;
    this.atClose(rowChanges.subscribe(this.load));
  }

  readonly load = async (): Promise<void> => {
    this.#lastLoad += 1;
    const load = this.#lastLoad;
    const show = async (read: () => Promise<Data>) => {
      const data = await read();
      if (load === this.#lastLoad) this.emit({ status: "success", data });
    };
    try {
      if (this.#readStart && this.state.status !== "success") {
        await show(this.#readStart);
        await nextPaint();
      }
      await show(this.#read);
    } catch (error) {
      handleGlobalException(error);
      if (this.state.status === "success") return;
      this.emit({ status: "error", message: describeFault(error, text("unexpected_error")) });
    }
  };
}
