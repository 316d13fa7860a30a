import { refreshHomeScreenWidgets } from "../../../core/home_screen/widgets";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { findDataOwner } from "../../../core/session/data_owner";
import { SettingsStore } from "../../../core/settings/settings_store";
import { StateHolder } from "../../../core/state/state_holder";
import { runExclusively } from "../../../platform/locks/run_exclusively";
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

/** What another window has just counted is written before this one reads, and the other way round. */
const inTurn = <Result>(work: () => Promise<Result>) => runExclusively("dhikr-run", work);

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
  /** While the last run is being read: how many taps belong to it, and whether another window may have gone on since. */
  #reading: { taps: number; isOutdated: boolean } | undefined;

  constructor() {
    super({ session: builtInSession("salawat"), isLoading: true, isUnsaved: false });
  }

  /** Shows the run that was counted last, in this window or another. */
  async load(): Promise<void> {
    if (this.#reading) {
      this.#reading.isOutdated = true;
      return;
    }
    const reading = { taps: 0, isOutdated: false };
    this.#reading = reading;
    /** Unless the user has chosen something meanwhile, which is newer. */
    const end = (goOn: () => void) => {
      if (this.#reading !== reading) return;
      this.#reading = undefined;
      goOn();
    };
    try {
      if (this.#unsaved.size > 0) await this.#store();
      // What could not be stored is newer than what would be read.
      if (this.#unsaved.size === 0) {
        await inTurn(async () => {
          await this.#settings.reload(runKey);
          const run = await findRun(this.#settings.readNumber(runKey));
          end(() => this.#goOn(run, reading.taps));
          // Before another window reads.
          if (this.#unsaved.size > 0) await this.#write();
        });
      }
    } catch (error) {
      handleGlobalException(error);
    }
    end(() => {
      if (this.state.isLoading || reading.taps > 0) this.#addTaps(reading.taps);
    });
    if (reading.isOutdated) await this.load();
  }

  #goOn(run: CountingRun | undefined, taps: number): void {
    const { isLoading, session } = this.state;
    // Taps belong to the run that was seen.
    if (!isLoading && taps > 0 && run?.id !== this.#run.id) {
      this.#addTaps(taps);
      return;
    }
    const unwritten = takeUnwrittenRun(run?.updatedAt ?? 0);
    const found = unwritten ?? run;
    if (found) {
      // The same one may have taps that are being written.
      const session = reopened(found.session);
      if (found.id !== this.#run.id) this.#run = { id: found.id, session };
      this.#run.session = session;
      if (unwritten) this.#keep(session);
      this.#addTaps(taps);
    } else if (isLoading && !this.closed) this.#keep({ ...session, counted: taps });
  }

  #addTaps(taps: number): void {
    const { session } = this.#run;
    if (taps > 0) this.#keep(withTaps(session, taps));
    else this.emit({ session, isLoading: false, isUnsaved: false });
  }

  /** Counts one tap. False when the run has come to its end before. */
  tap(): boolean {
    const { session, isLoading } = this.state;
    if (!isLoading && isFinished(session)) return false;
    if (this.#reading) {
      this.#reading.taps += 1;
      // Stored with what another window has counted.
      if (!isLoading) this.emit({ ...this.state, session: withTaps(session, 1) });
    } else if (!isLoading) this.#keep(withTaps(session, 1));
    return true;
  }

  /** Begins a new run. */
  start(session: CountingSession): void {
    this.#run = { session };
    this.#change({ ...session, counted: 0 });
  }

  /** Goes on with a run of the history. The one on the counter may have been counted in since that was read. */
  resume(runId: number, session: CountingSession): void {
    const isOnCounter = runId === this.#run.id;
    if (!isOnCounter) this.#run = { id: runId, session };
    this.#change(reopened(isOnCounter ? this.state.session : session));
  }

  reset(): void {
    this.#change(restarted(this.state.session));
  }

  /** Sets the number that the counter shows. */
  setCount(shown: number): void {
    this.#change(withShownCount(this.state.session, shown));
  }

  /** Follows a saved dhikr that has another text now. */
  rename(text: string): void {
    this.#change({ ...this.state.session, title: text, text });
  }

  /** For what the user chooses: it holds, whatever is being read. */
  #change(session: CountingSession): void {
    this.#reading = undefined;
    this.#keep(session);
  }

  #keep(session: CountingSession): void {
    this.#run.session = session;
    this.#unsaved.add(this.#run);
    globalThis.addEventListener?.("pagehide", this.#keepUnwritten);
    this.emit({ ...this.state, session, isLoading: false });
    void this.#store();
  }

  readonly #keepUnwritten = () => keepUnwrittenRun(this.#run, this.#owner);

  #store(): Promise<void> {
    this.#writing ??= inTurn(() => this.#write());
    return this.#writing;
  }

  async #write(): Promise<void> {
    let isUnsaved = false;
    try {
      for (let [run] = this.#unsaved; run; [run] = this.#unsaved) {
        const { id, session } = run;
        run.id = await saveRun(id, session);
        if (run.session === session) this.#unsaved.delete(run);
        if (run === this.#run && run.id !== this.#settings.readNumber(runKey))
          await this.#settings.write(runKey, run.id);
      }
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
}
