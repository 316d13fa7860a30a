import { StateHolder } from "../../../core/state/state_holder";
import { DueTimer } from "../../../platform/timers/due_timer";

const minute = 60_000;

/** The minute that has begun last. */
export class MinuteClock extends StateHolder<number> {
  readonly #timer = new DueTimer(() => this.#tick());

  constructor() {
    super(0);
    this.#tick();
  }

  #tick(): void {
    const begun = Math.floor(Date.now() / minute) * minute;
    this.emit(begun);
    this.#timer.set([begun + minute]);
  }

  override close(): void {
    this.#timer.stop();
    super.close();
  }
}
