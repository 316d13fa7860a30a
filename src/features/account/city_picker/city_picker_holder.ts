import type { LoadState } from "../../../core/state/load_state";
import { runRequest } from "../../../core/state/run_request";
import { StateHolder } from "../../../core/state/state_holder";
import type { Place } from "../../../ui/inputs/location_holder";
import { PlaceRepository } from "./place_repository";

/** Whether the places can be read, which they are for the first time when a city is to be chosen. */
export class CityPickerHolder extends StateHolder<LoadState<readonly Place[]>> {
  readonly places = new PlaceRepository();

  constructor() {
    super({ status: "loading" });
  }

  async load(): Promise<void> {
    await runRequest(
      () => this.places.readCountries(),
      (step) => this.emit(step),
    );
  }
}
