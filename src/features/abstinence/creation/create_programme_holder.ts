import type { LoadState } from "../../../core/state/load_state";
import { runRequest } from "../../../core/state/run_request";
import { StateHolder } from "../../../core/state/state_holder";
import type { CalendarDate } from "../../../dates/calendar_date";
import { AbstinenceRepository } from "../abstinence_repository";
import type { Programme, Sin } from "../records/programme";

interface CreateProgrammeState {
  /** What there is to choose from, loaded when the user wants to choose. */
  readonly sins: LoadState<readonly Sin[]>;
  readonly sin?: Sin;
  /** A sin of the user's own is on its way to the service. */
  readonly isAdding: boolean;
  readonly start?: CalendarDate;
}

/** A programme that the user makes for himself. The requests of its last steps fail with what the service says. */
export class CreateProgrammeHolder extends StateHolder<CreateProgrammeState> {
  readonly #repository = new AbstinenceRepository();

  constructor() {
    super({ sins: { status: "initial" }, isAdding: false });
  }

  async loadSins(): Promise<LoadState<readonly Sin[]>> {
    if (this.state.sins.status === "success") return this.state.sins;
    return runRequest(
      () => this.#repository.readSins(this.closeSignal),
      (sins) => this.emit({ ...this.state, sins }),
    );
  }

  chooseSin(sin: Sin): void {
    this.emit({ ...this.state, sin });
  }

  /** Adds a sin that is not in the list, one at a time, and chooses it. Gives whether that was done. */
  async addSin(name: string): Promise<boolean> {
    if (this.state.isAdding) return false;
    this.emit({ ...this.state, isAdding: true });
    try {
      const sin = await this.#repository.addSin(name);
      const { sins } = this.state;
      const all = sins.status === "success" ? { ...sins, data: [...sins.data, sin] } : sins;
      this.emit({ ...this.state, sins: all, sin });
      return true;
    } finally {
      this.emit({ ...this.state, isAdding: false });
    }
  }

  chooseStart(start: CalendarDate | undefined): void {
    this.emit({ ...this.state, start });
  }

  create(sin: Sin, start: CalendarDate): Promise<Programme> {
    return this.#repository.addProgramme(sin.id, start);
  }
}
