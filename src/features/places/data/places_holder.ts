import { createRequestFailureFromException } from "../../../core/api/api_error";
import type { LoadState } from "../../../core/state/load_state";
import { StateHolder } from "../../../core/state/state_holder";
import { selectedCityChanges } from "./selected_city";

/** Something that the phone knows of cities, for a view. It follows each change and shows the last state meanwhile. */
export class PlacesHolder<Data> extends StateHolder<LoadState<Data>> {
  readonly #read: () => Promise<Data>;

  constructor(read: () => Promise<Data>) {
    super({ status: "initial" });
    this.#read = read;
    this.atClose(selectedCityChanges.subscribe(() => this.load()));
  }

  async load(): Promise<void> {
    const change = selectedCityChanges.value;
    // The answer for a city that is selected no more comes to nothing.
    const show = (state: LoadState<Data>) => change === selectedCityChanges.value && this.emit(state);
    try {
      show({ status: "success", data: await this.#read() });
    } catch (error) {
      if (this.state.status !== "success") {
        show({ status: "error", ...createRequestFailureFromException(error) });
      }
    }
  }
}
