import { StateHolder } from "../../../core/state/state_holder";
import { followHeading } from "../../../platform/compass/compass";

/**
 * How far the phone has turned from magnetic north, in degrees clockwise. They go on past a whole turn, so that a
 * picture that follows them never spins back.
 */
export class CompassHolder extends StateHolder<number> {
  constructor() {
    super(0);
    this.atClose(followHeading((heading) => this.#turnTo(heading)));
  }

  #turnTo(heading: number): void {
    const change = (heading - this.state) % 360;
    const isLongWay = Math.abs(change) > 180;
    this.emit(this.state + (isLongWay ? change - 360 * Math.sign(change) : change));
  }
}
