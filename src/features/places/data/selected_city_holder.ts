import { createRequestFailureFromException } from "../../../core/api/api_error";
import type { LoadState } from "../../../core/state/load_state";
import { StateHolder } from "../../../core/state/state_holder";
import type { City } from "./city";
import { getSelectedCalendarCity, selectedCityChanges } from "./selected_city";

/** The selected city for a view, which follows each change. There may be none. */
export class SelectedCityHolder extends StateHolder<LoadState<City | undefined>> {
  constructor() {
    super({ status: "initial" });
    this.closeSignal.addEventListener(
      "abort",
      selectedCityChanges.subscribe(() => this.load()),
    );
  }

  async load(): Promise<void> {
    const change = selectedCityChanges.value;
    // The answer for a city that is selected no more comes to nothing.
    const show = (state: LoadState<City | undefined>) =>
      change === selectedCityChanges.value && this.emit(state);
    try {
      show({ status: "success", data: (await getSelectedCalendarCity())?.city });
    } catch (error) {
      if (this.state.status !== "success") {
        show({ status: "error", ...createRequestFailureFromException(error) });
      }
    }
  }
}
