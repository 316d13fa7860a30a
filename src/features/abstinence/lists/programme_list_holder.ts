import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import type { LoadState } from "../../../core/state/load_state";
import { runRequest } from "../../../core/state/run_request";
import { StateHolder } from "../../../core/state/state_holder";
import { AbstinenceRepository, type ProgrammeKind } from "../abstinence_repository";
import { participationChanges } from "../participation_changes";
import type { Programme } from "../records/programme";
import { planReminders } from "../reminders/plan_reminders";

interface ProgrammeListState {
  readonly loading: LoadState<readonly Programme[]>;
  /** The last ones that came. */
  readonly programmes: readonly Programme[];
  readonly isOpen: boolean;
}

/** One of the two lists of programmes, which opens and closes. The reminders follow what it loads. */
export class ProgrammeListHolder extends StateHolder<ProgrammeListState> {
  readonly kind: ProgrammeKind;
  readonly #repository = new AbstinenceRepository();
  #lastLoad: symbol | undefined;

  constructor(kind: ProgrammeKind) {
    super({ loading: { status: "initial" }, programmes: [], isOpen: false });
    this.kind = kind;
    const unsubscribe = participationChanges.subscribe(() => {
      const { programmeId, hasJoined } = participationChanges.value!;
      if (hasJoined) void this.load();
      else this.#remove(programmeId);
    });
    this.atClose(unsubscribe);
  }

  /** `opens` shows what came at once. */
  async load({ opens = false } = {}): Promise<void> {
    const load = Symbol();
    this.#lastLoad = load;
    await runRequest(
      () => this.#repository.readProgrammes(this.kind, this.closeSignal),
      (loading) => {
        if (this.#lastLoad !== load || this.closed) return;
        if (loading.status !== "success") return this.emit({ ...this.state, loading });
        const { data: programmes } = loading;
        this.emit({ loading, programmes, isOpen: this.state.isOpen || opens });
        planReminders(this.kind, programmes).catch(handleGlobalException);
      },
    );
  }

  /** A tap on the list's head: what has failed is asked for again. */
  async press(): Promise<void> {
    const { loading, isOpen } = this.state;
    if (loading.status === "error" || loading.status === "initial") await this.load({ opens: true });
    else this.emit({ ...this.state, isOpen: !isOpen });
  }

  #remove(programmeId: number): void {
    const programmes = this.state.programmes.filter(({ id }) => id !== programmeId);
    this.emit({ ...this.state, programmes });
  }
}
