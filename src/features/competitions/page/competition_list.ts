import { RequestHolder } from "../../../core/state/request_holder";
import { CompetitionRepository } from "../competition_repository";
import type { Competition } from "../records/competition";

interface CompetitionLists {
  readonly open: readonly Competition[];
  readonly past: readonly Competition[];
}

/** What the user can play, and what he has played. */
export class CompetitionList extends RequestHolder<CompetitionLists> {
  constructor() {
    super(async (signal) => {
      const all = await new CompetitionRepository().readCompetitions(signal);
      return {
        open: all.filter(({ isHistory }) => !isHistory),
        past: all.filter(({ isHistory }) => isHistory),
      };
    });
  }

  async removePast(ids: readonly number[]): Promise<void> {
    await new CompetitionRepository().removeFromHistory(ids);
    this.change(({ open, past }) => ({ open, past: past.filter(({ id }) => !ids.includes(id)) }));
  }
}
