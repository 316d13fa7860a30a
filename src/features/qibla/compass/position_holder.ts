import type { LoadState } from "../../../core/state/load_state";
import { runRequest } from "../../../core/state/run_request";
import { StateHolder } from "../../../core/state/state_holder";
import { type Position, readPositionPermission } from "../../../platform/position/position";
import { findPosition, lastPosition } from "../find_position";

/** Where the phone is, for the compass. */
export class PositionHolder extends StateHolder<LoadState<Position>> {
  constructor() {
    super({ status: "initial" });
  }

  /** Shows where the phone was last until it is known where it is now, if it may tell. */
  async open(): Promise<void> {
    const last = lastPosition();
    if (!last) return this.find();
    this.emit({ status: "success", data: last });
    if ((await readPositionPermission()) !== "granted") return;
    const data = await findPosition().catch(() => undefined);
    if (data) this.emit({ status: "success", data });
  }

  async find(): Promise<void> {
    await runRequest(findPosition, (step) => this.emit(step));
  }
}
