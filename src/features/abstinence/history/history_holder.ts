import { RequestHolder } from "../../../core/state/request_holder";
import { AbstinenceRepository } from "../abstinence_repository";
import type { PastProgramme } from "../records/programme";

/** The programmes that the user has behind him. */
export class HistoryHolder extends RequestHolder<readonly PastProgramme[]> {
  constructor() {
    super((signal) => new AbstinenceRepository().readHistory(signal));
  }

  async remove(ids: readonly number[]): Promise<void> {
    await new AbstinenceRepository().removeFromHistory(ids);
    this.change((programmes) => programmes.filter(({ id }) => !ids.includes(id)));
  }
}
