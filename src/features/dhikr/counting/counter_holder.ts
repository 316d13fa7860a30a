import { refreshHomeScreenWidgets } from "../../../core/home_screen/widgets";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { findDataOwner } from "../../../core/session/data_owner";
import { SettingsStore } from "../../../core/settings/settings_store";
import { StateHolder } from "../../../core/state/state_holder";
import { builtInSession } from "./built_in_sessions";
import {
  type CountingSession,
  isFinished,
  reopened,
  restarted,
  withShownCount,
  withTaps,
} from "./counting_session";
import { type CountingRun, findRun, saveRun } from "./run_store";
import { keepUnwrittenRun, type OpenRun, takeUnwrittenRun } from "./unwritten_run";

/** Names the run that is on the counter. */
const runKey = "recitationCounter_run";

interface CounterState {
  readonly session: CountingSession;
  /** Before the last run has come. Nothing is counted until then. */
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
  /** The last reading, unless something has been counted or chosen since: then it is outdated. */
  #reading: object | undefined;

  constructor() {
    super({ session: builtInSession("salawat"), isLoading: true, isUnsaved: false });
  }

  /** Shows the run that was counted last, in this window or another. */
  async load(): Promise<void> {
    const reading = {};
    this.#reading = reading;
    // What could not be stored before is newer than what would be read.
    if (this.#unsaved.size > 0) await this.#store();
    if (this.#unsaved.size > 0) return;
    try {
      await this.#settings.reload(runKey);
      const run = await findRun(this.#settings.readNumber(runKey));
      if (this.#reading === reading) this.#goOn(run);
    } catch (error) {
      handleGlobalException(error);
      if (this.state.isLoading) this.#show(this.#run);
    }
  }

  /** Goes on with what a page has left behind unwritten, or else with the last run that has a row. */
  #goOn(last: CountingRun | undefined): void {
    const unwritten = takeUnwrittenRun(last?.updatedAt ?? 0);
    if (unwritten) {
      // Its write may have come through all the same.
      const stored = last && last.id === unwritten.id ? last.session.counted : unwritten.stored;
      this.#show({ ...unwritten, stored });
      this.#keep(this.#run.session);
    } else if (last) {
      this.#show({ id: last.id, session: last.session, stored: last.session.counted });
    } else {
      const isNewPhone = this.state.isLoading && !this.closed;
      this.#show(this.#run);
      if (isNewPhone) this.#keep(this.#run.session);
    }
  }

  #show(run: OpenRun): void {
    const session = reopened(run.session);
    this.#run = { ...run, session };
    this.emit({ session, isLoading: false, isUnsaved: false });
  }

  /** Counts one tap. False while there is no run, and when it has come to its end before. */
  tap(): boolean {
    const { session, isLoading } = this.state;
    if (isLoading || isFinished(session)) return false;
    this.#keep(withTaps(session, 1));
    return true;
  }

  /** Begins a new run. */
  start(session: CountingSession): void {
    this.#run = { session };
    this.#keep({ ...session, counted: 0, roundStart: 0 });
  }

  /** Goes on with a run of the history. The one on the counter may have been counted in since that was read. */
  resume(runId: number, session: CountingSession): void {
    if (runId !== this.#run.id) this.#run = { id: runId, session, stored: session.counted };
    this.#keep(reopened(this.#run.session));
  }

  reset(): void {
    this.#keep(restarted(this.state.session));
  }

  /** Sets the number that the counter shows. */
  setCount(shown: number): void {
    this.#keep(withShownCount(this.state.session, shown));
  }

  /** Follows a saved dhikr that has another text now. */
  rename(text: string): void {
    this.#keep({ ...this.state.session, title: text, text });
  }

  #keep(session: CountingSession): void {
    this.#reading = undefined;
    this.#run.session = session;
    this.#unsaved.add(this.#run);
    globalThis.addEventListener?.("pagehide", this.#keepUnwritten);
    this.emit({ ...this.state, session, isLoading: false });
    void this.#store();
  }

  readonly #keepUnwritten = () => keepUnwrittenRun(this.#run, this.#owner);

  #store(): Promise<void> {
    this.#writing ??= this.#write();
    return this.#writing;
  }

  async #write(): Promise<void> {
    let isUnsaved = false;
    try {
      for (let [run] = this.#unsaved; run; [run] = this.#unsaved) await this.#writeRun(run);
      globalThis.removeEventListener?.("pagehide", this.#keepUnwritten);
      refreshHomeScreenWidgets().catch(handleGlobalException);
    } catch (error) {
      handleGlobalException(error);
      isUnsaved = true;
    }
    // The next tap begins another write.
    this.#writing = undefined;
    this.emit({ ...this.state, isUnsaved });
  }

  async #writeRun(run: OpenRun): Promise<void> {
    const { session, stored } = run;
    run.stored = undefined;
    const { id, counted } = await saveRun({ ...run, stored });
    run.id = id;
    run.stored = counted;
    if (run.session === session) this.#unsaved.delete(run);
    const countedElsewhere = counted - session.counted;
    if (countedElsewhere !== 0) {
      run.session = { ...run.session, counted: run.session.counted + countedElsewhere };
      if (run === this.#run) this.emit({ ...this.state, session: run.session });
    }
    if (run === this.#run && id !== this.#settings.readNumber(runKey)) {
      await this.#settings.write(runKey, id);
    }
  }
}
