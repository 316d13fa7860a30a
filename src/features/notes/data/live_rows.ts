import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import type { LoadState } from "../../../core/state/load_state";
import { StateHolder } from "../../../core/state/state_holder";
import { text } from "../../../l10n/texts";
import { rowChanges } from "./row_changes";

/** What is read from the notes and reminders. It is read anew after each of their changes, and shown until then. */
export class LiveRows<Data> extends StateHolder<LoadState<Data>> {
  readonly #read: () => Promise<Data>;
  #lastLoad = 0;

  constructor(read: () => Promise<Data>) {
    super({ status: "initial" });
    this.#read = read;
    this.closeSignal.addEventListener("abort", rowChanges.subscribe(this.load));
  }

  readonly load = async (): Promise<void> => {
    this.#lastLoad += 1;
    const load = this.#lastLoad;
    try {
      const data = await this.#read();
      if (load === this.#lastLoad) this.emit({ status: "success", data });
    } catch (error) {
      handleGlobalException(error);
      if (this.state.status !== "success") this.emit({ status: "error", message: text("unexpected_error") });
    }
  };
}
