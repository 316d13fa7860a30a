import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { RequestHolder } from "../../../core/state/request_holder";
import { AbstinenceRepository } from "../abstinence_repository";
import { participationChanges } from "../participation_changes";
import type { ProgrammeDetails } from "../records/programme";
import { cancelTodaysPrompt } from "../reminders/plan_reminders";

/** A programme with the user's part in it. Its actions fail with what the service says. */
export class ProgrammeHolder extends RequestHolder<ProgrammeDetails> {
  readonly #id: number;
  readonly #repository = new AbstinenceRepository();

  constructor(id: number) {
    super((signal) => this.#repository.readProgramme(id, signal));
    this.#id = id;
  }

  /** Gives today's score, which then needs no reminder. */
  async addScore(score: number): Promise<void> {
    const { state } = this;
    const own = state.status === "success" ? state.data.participation : undefined;
    if (state.status !== "success" || !own) return;
    const average = await this.#repository.addScore(own.id, score);
    this.emit({ ...state, data: { ...state.data, participation: { ...own, score, average } } });
    cancelTodaysPrompt(this.#id).catch(handleGlobalException);
  }

  async withdraw(): Promise<void> {
    const own = this.state.status === "success" ? this.state.data.participation : undefined;
    if (!own) return;
    await this.#repository.withdraw(own.id);
    participationChanges.value = { programmeId: this.#id, hasJoined: false };
  }
}
