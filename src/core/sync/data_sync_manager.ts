import { runExclusively } from "../../platform/locks/run_exclusively";
import { ApiError, isPassingFailure } from "../api/api_error";
import { handleGlobalException } from "../logging/handle_global_exception";
import type { SettingsStore } from "../settings/settings_store";
import type { EntitySyncHandler, SyncRun } from "./entity_sync_handler";
import { SyncBookkeeping } from "./sync_bookkeeping";

/** For each kind of data, whether the server has news for this device. */
type NewsFlags = Readonly<Record<string, boolean>>;

/** What the manager needs of the server. Both fail when there is no good answer. */
export interface SyncServer {
  readFlags(): Promise<NewsFlags>;
  /** Tells the server that this device has the news of a kind. */
  reportSynced(kind: string): Promise<void>;
}

const mostTries = 3;

/** Asked again at once, a service that is too busy would be busier still. The start comes back to it later. */
const isTooBusy = (error: unknown): boolean => isPassingFailure(error) && error.statusCode !== undefined;

/** Runs the sync handlers of the features, each one alone. */
export class DataSyncManager {
  readonly #bookkeeping: SyncBookkeeping;
  readonly #server: SyncServer;
  readonly #handlers: EntitySyncHandler[] = [];

  constructor(settings: SettingsStore, server: SyncServer) {
    this.#bookkeeping = new SyncBookkeeping(settings);
    this.#server = server;
  }

  addSyncHandler(handler: EntitySyncHandler): void {
    if (!this.#handlers.some(({ name }) => name === handler.name)) this.#handlers.push(handler);
  }

  /**
   * The sync at the app's start. What the server knows by a kind runs only when it answers. It fails when the server
   * doesn't, or is too busy for some of it: then it is to begin again with those that are still waiting.
   */
  async syncAllHandlers(waiting = new Set(this.#handlers)): Promise<void> {
    const asked = this.#readFlags();
    const flags = await asked.catch(() => undefined);
    let busy: ApiError | undefined;
    for (const handler of waiting) {
      if (!flags && handler.kind !== undefined) continue;
      const failure = await this.#runDue(handler, flags ?? {});
      if (isPassingFailure(failure)) busy = failure;
      else waiting.delete(handler);
    }
    await asked;
    if (busy) throw busy;
  }

  /** Runs one handler when it is due, or in any case when forced. It never fails, but gives what the handler failed with. */
  runEntitySyncJob(handler: EntitySyncHandler, force = false): Promise<unknown> {
    return this.#runDue(handler, undefined, force);
  }

  async #readFlags(): Promise<NewsFlags> {
    for (let tries = 1; ; tries += 1) {
      try {
        return await this.#server.readFlags();
      } catch (error) {
        if (tries === mostTries || isTooBusy(error)) throw error;
        handleGlobalException(error);
      }
    }
  }

  /** Only the start has flags. A second run waits for the first and then finds nothing left to send. */
  async #runDue(handler: EntitySyncHandler, flags?: NewsFlags, force = false): Promise<unknown> {
    let failure: unknown;
    try {
      await runExclusively(`sync ${handler.name}`, async () => {
        await this.#bookkeeping.reload(handler.name);
        if (force || (await this.#isDue(handler, flags))) failure = await this.#run(handler, flags);
      });
    } catch (error) {
      handleGlobalException(error);
    }
    return failure;
  }

  #isDue(handler: EntitySyncHandler, flags: NewsFlags = {}): Promise<boolean> {
    const isFlagged = handler.kind !== undefined && flags[handler.kind] === true;
    const forced = isFlagged || !this.#bookkeeping.lastSyncSucceeded(handler.name);
    return handler.needsSync(forced, this.#bookkeeping.lastSyncTime(handler.name));
  }

  async #run(handler: EntitySyncHandler, flags?: NewsFlags): Promise<unknown> {
    const isRepeated = !this.#bookkeeping.lastSyncSucceeded(handler.name);
    // The app may end before the answer comes. A phone that has no room for this needs the service all the more.
    await this.#bookkeeping.setLastSyncSucceeded(handler.name, false).catch(handleGlobalException);
    const { run, failure } = await this.#runWithRetries(handler, isRepeated, flags !== undefined);
    await this.#bookkeeping.setLastSyncSucceeded(handler.name, run !== undefined);
    if (!run) return failure;
    // Not its end: what the user changed while it was under way goes out with the next one. Stored first: when the
    // server can't be told, the next run must not take what this one has exchanged for changes of the user.
    await this.#bookkeeping.setLastSyncTime(handler.name, run.startedAt);
    if (handler.kind !== undefined) await this.#server.reportSynced(handler.kind);
    return undefined;
  }

  /** The run that went well, or what the last one failed with. */
  async #runWithRetries(
    handler: EntitySyncHandler,
    isRepeated: boolean,
    isStart: boolean,
  ): Promise<{ run?: SyncRun; failure?: unknown }> {
    let failure: unknown;
    for (let tries = 1; tries <= mostTries; tries += 1) {
      const run: SyncRun = {
        since: this.#bookkeeping.lastSyncTime(handler.name),
        startedAt: Date.now(),
        isRepeated: isRepeated || tries > 1,
      };
      try {
        await handler.sync(run);
        failure = undefined;
        // A new file of the database that has come meanwhile needs more than what this run has fetched.
        if (this.#bookkeeping.lastSyncTime(handler.name) === run.since) return { run };
      } catch (error) {
        handleGlobalException(error);
        failure = error;
        if (!(error instanceof ApiError) || (isStart && isTooBusy(error))) break;
      }
    }
    return { failure };
  }
}
