import type { LoadState } from "../../../core/state/load_state";
import { runRequest } from "../../../core/state/run_request";
import { StateHolder } from "../../../core/state/state_holder";
import { calendarChanges } from "../data/calendar_changes";
import { loadYearOccasions } from "../data/occasions";
import { groupOccasionsByMonth, type OccasionMonthGroup } from "./group_occasions_by_month";

/** The occasions of a year. They stay on the screen while newer ones or other lunar months are worked in. */
export class YearOccasionsHolder extends StateHolder<LoadState<OccasionMonthGroup[]>> {
  readonly #year: number;

  constructor(year: number) {
    super({ status: "initial" });
    this.#year = year;
    this.atClose(calendarChanges.subscribe(() => this.load()));
  }

  async load(): Promise<void> {
    await runRequest(
      async () => groupOccasionsByMonth(await loadYearOccasions(this.#year)),
      (step) => {
        if (step.status === "success" || this.state.status !== "success") this.emit(step);
      },
    );
  }
}
