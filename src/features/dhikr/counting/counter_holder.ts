import { refreshHomeScreenWidgets } from "../../../core/home_screen/widgets";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { findDataOwner } from "../../../core/session/data_owner";
import { SettingsStore } from "../../../core/settings/settings_store";
import { StateHolder } from "../../../core/state/state_holder";
import { builtInSession } from "./built_in_sessions";
import { type CountingSession, isFinished, withShownCount } from "./counting_session";
import { findRun, saveRun } from "./run_store";
import { keepUnwrittenRun, type OpenRun, takeUnwrittenRun } from "./unwritten_run";

/** Names the run that is on the counter. */
const runKey = "recitationCounter_run";

interface CounterState {
  readonly session: CountingSession;
  /** Before the last run has come. Taps made meanwhile belong to it. */
  readonly isLoading: boolean;
  /** The last write failed: what is shown is not stored. */
  readonly isUnsaved: boolean;
}

/**
 * The counter. Each tap shows at once. It is stored by one write at a time, always of the newest state, so that quick
 * taps need few writes and none overtakes another.
 */
export class CounterHolder extends StateHolder<CounterState> {
  readonly #settings = serviceRegistry.get(SettingsStore);
  /** When another user signs in, the page ends with this one's run. */
  readonly #owner = findDataOwner();
  #run: OpenRun = { session: this.state.session };
  /** Also those that another one has followed before they were written. */
  readonly #unsaved = new Set<OpenRun>();
  #writing: Promise<void> | undefined;
  #earlyTaps = 0;

  constructor() {
    super({ session: builtInSession("salawat"), isLoading: true, isUnsaved: false });
  }

  /** Shows the run that was counted last, in this window or another. */
  async load(): Promise<void> {
    try {
      // What could not be stored before is newer than what would be read.
      if (this.#unsaved.size > 0) await this.#store();
      if (this.#unsaved.size > 0) return;
      const before = this.state.session;
      const run = await findRun(this.#settings.readNumber(runKey));
      // So is a tap made meanwhile.
      if (this.state.session !== before || this.#writing) return;
      const unwritten = takeUnwrittenRun(run?.updatedAt ?? 0);
      if (unwritten) {
        this.#run = unwritten;
        if (this.#earlyTaps === 0) this.#change(unwritten.session);
      } else if (run) {
        this.#run = { id: run.id, session: run.session };
        this.emit({ session: run.session, isLoading: false, isUnsaved: false });
      } else if (!this.closed && this.#earlyTaps === 0) this.start(this.state.session);
    } catch (error) {
      handleGlobalException(error);
      this.emit({ ...this.state, isLoading: false });
    }
    this.#countEarlyTaps();
  }

  /** Also when the screen has closed meanwhile. */
  #countEarlyTaps(): void {
    if (this.#earlyTaps === 0) return;
    const { session } = this.#run;
    const counted = Math.min(session.counted + this.#earlyTaps, session.target ?? Number.POSITIVE_INFINITY);
    this.#change({ ...session, counted });
  }

  /** Counts one tap. False when the run has come to its end before. */
  tap(): boolean {
    const { session, isLoading } = this.state;
    if (isLoading) {
      this.#earlyTaps += 1;
      return true;
    }
    if (isFinished(session)) return false;
    this.#change({ ...session, counted: session.counted + 1 });
    return true;
  }

  /** Begins a new run. */
  start(session: CountingSession): void {
    this.#run = { session };
    this.#change({ ...session, counted: 0 });
  }

  /** Goes on with a run of the history. The one on the counter may have been counted in since that was read. */
  resume(runId: number, session: CountingSession): void {
    if (runId === this.#run.id) return;
    this.#run = { id: runId, session };
    this.#change(session);
  }

  reset(): void {
    this.#change({ ...this.state.session, counted: 0 });
  }

  /** Sets the number that the counter shows. */
  setCount(shown: number): void {
    this.#change(withShownCount(this.state.session, shown));
  }

  /** Renames what is counted, or lets it go on without its saved dhikr. */
  follow(change: Partial<Pick<CountingSession, "title" | "text" | "dhikrId" | "filePath">>): void {
    this.#change({ ...this.state.session, ...change });
  }

  #change(session: CountingSession): void {
    this.#earlyTaps = 0;
    this.#run.session = session;
    this.#unsaved.add(this.#run);
    globalThis.addEventListener?.("pagehide", this.#keepUnwritten);
    this.emit({ ...this.state, session, isLoading: false });
    void this.#store();
  }

  readonly #keepUnwritten = () => keepUnwrittenRun(this.#run, this.#owner);

  #store(): Promise<void> {
    this.#writing ??= this.#write().finally(() => {
      this.#writing = undefined;
    });
    return this.#writing;
  }

  async #write(): Promise<void> {
    try {
      for (let [run] = this.#unsaved; run; [run] = this.#unsaved) {
        const { id, session } = run;
        run.id = await saveRun(id, session);
        if (run.session === session) this.#unsaved.delete(run);
        if (run === this.#run && run.id !== this.#settings.readNumber(runKey))
          await this.#settings.write(runKey, run.id);
      }
      globalThis.removeEventListener?.("pagehide", this.#keepUnwritten);
      this.emit({ ...this.state, isUnsaved: false });
      refreshHomeScreenWidgets().catch(handleGlobalException);
    } catch (error) {
      handleGlobalException(error);
      this.emit({ ...this.state, isUnsaved: true });
    }
  }
}
