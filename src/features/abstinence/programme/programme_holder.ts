import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import type { LoadState } from "../../../core/state/load_state";
import { runRequest } from "../../../core/state/run_request";
import { StateHolder } from "../../../core/state/state_holder";
import { AbstinenceRepository } from "../abstinence_repository";
import { participationChanges } from "../participation_changes";
import type { AbstinenceProgrammeDetail } from "../records/programme";
import { cancelTodaysPrompt } from "../reminders/plan_reminders";

/** A programme with the user's part in it. Its actions fail with what the service says. */
export class ProgrammeHolder extends StateHolder<LoadState<AbstinenceProgrammeDetail>> {
  readonly #id: number;
  readonly #repository = new AbstinenceRepository();

  constructor(id: number) {
    super({ status: "initial" });
    this.#id = id;
  }

  async load(): Promise<void> {
    await runRequest(
      () => this.#repository.readProgramme(this.#id, this.closeSignal),
      (step) => this.emit(step),
    );
  }

  /** Gives today's score, which then needs no reminder. */
  async addScore(score: number): Promise<void> {
    const { state } = this;
    const own = state.status === "success" ? state.data.userLeaveSin : undefined;
    if (state.status !== "success" || !own) return;
    const average = await this.#repository.addScore(own.id, score);
    this.emit({ ...state, data: { ...state.data, userLeaveSin: { ...own, score, average } } });
    cancelTodaysPrompt(this.#id).catch(handleGlobalException);
  }

  async withdraw(): Promise<void> {
    const own = this.state.status === "success" ? this.state.data.userLeaveSin : undefined;
    if (!own) return;
    await this.#repository.withdraw(own.id);
    participationChanges.value = { programmeId: this.#id, hasJoined: false };
  }
}
