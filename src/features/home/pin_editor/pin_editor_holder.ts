import { createRequestFailureFromException } from "../../../core/api/api_error";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { RequestHolder } from "../../../core/state/request_holder";
import type { PinsHolder } from "../apps/pins_holder";
import { HomeRepository } from "../home_repository";
import type { AppsSection } from "../records/home_section";
import { isFixedPin, type PinnedApp } from "../records/pinned_app";

/** All apps that can be pinned, and the pins with their order. */
export class PinEditorHolder extends RequestHolder<readonly AppsSection[]> {
  readonly #repository = new HomeRepository();
  readonly pins: PinsHolder;
  /** The ids of the pins as the service has them. */
  #savedOrder: readonly number[] = [];
  #lastMove = 0;

  constructor(pins: PinsHolder) {
    super(() => this.#load());
    this.pins = pins;
  }

  async #load(): Promise<readonly AppsSection[]> {
    const [sections] = await Promise.all([this.#repository.fetchApps(), this.pins.load()]);
    this.#savedOrder = this.pins.state.pins.map(({ id }) => id);
    await this.pins.beginOwnList().catch(handleGlobalException);
    return sections;
  }

  /** How many pins at the start of the row keep their place. */
  get fixedCount(): number {
    return this.pins.state.pins.filter(isFixedPin).length;
  }

  /** Moves a pin to another place in the row. Gives the reason when the service did not take the new order. */
  async move(pin: PinnedApp, place: number): Promise<string | undefined> {
    const others = this.pins.state.pins.filter(({ id }) => id !== pin.id);
    const target = Math.min(Math.max(place, this.fixedCount), others.length);
    this.pins.show([...others.slice(0, target), pin, ...others.slice(target)]);

    this.#lastMove += 1;
    const move = this.#lastMove;
    // A later move saves the order of both.
    return this.pins.inTurn(async () => (move === this.#lastMove ? this.#saveOrder() : undefined));
  }

  async #saveOrder(): Promise<string | undefined> {
    const { pins } = this.pins.state;
    try {
      await this.#repository.savePins(pins);
      this.#savedOrder = pins.map(({ id }) => id);
      return undefined;
    } catch (error) {
      const placeOf = ({ id }: PinnedApp) => this.#savedOrder.indexOf(id) + 1 || Number.MAX_SAFE_INTEGER;
      this.pins.show([...this.pins.state.pins].sort((one, other) => placeOf(one) - placeOf(other)));
      return createRequestFailureFromException(error).message;
    }
  }
}
