import type { LoadState } from "../../../core/state/load_state";
import { runRequest } from "../../../core/state/run_request";
import { StateHolder } from "../../../core/state/state_holder";
import type { Position } from "../../../platform/position/position";
import { findPosition } from "../find_position";

/** Where the phone is, for the compass. */
export class PositionHolder extends StateHolder<LoadState<Position>> {
  constructor() {
    super({ status: "initial" });
  }

  async find(options?: Parameters<typeof findPosition>[0]): Promise<void> {
    await runRequest(
      () => findPosition(options),
      (step) => this.emit(step),
    );
  }
}
