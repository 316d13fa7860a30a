import type { SyncHandlerName } from "./sync_handler_names";

/** Times in milliseconds since the epoch. */
export interface SyncRun {
  /** The start of the last run that went well. What changed after it is sent and asked for. */
  readonly since: number;
  /** Rows that the run itself writes get no later time of change. */
  readonly startedAt: number;
  /** What an earlier run has sent may have arrived although its answer did not. */
  readonly isRepeated?: boolean;
}

/** How one kind of data is brought in step with the server. */
export interface EntitySyncHandler {
  readonly name: SyncHandlerName;
  /** The server's name for this kind of data. */
  readonly kind?: string;
  /** Whether a run is due. It is forced when the last one failed or the server has news. */
  needsSync(forced: boolean, since: number): Promise<boolean>;
  /** Fails when it did not go well. After an `ApiError` it is tried again. */
  sync(run: SyncRun): Promise<void>;
}
