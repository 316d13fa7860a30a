import type { SettingsStore } from "../settings/settings_store";
import type { SyncHandlerName } from "./sync_handler_names";

/** 2022-01-01, 16:30 in Tehran. */
export const timeBeforeFirstSync = 1641042000000;

const month = 30 * 24 * 60 * 60 * 1000;

/**
 * Since when the service is asked for news. The phone's clock may have been ahead at the last time: a month more misses
 * nothing, and after a last time that is still to come it is asked for everything.
 */
export const startOfNews = (lastSync: number): number =>
  lastSync > Date.now() ? timeBeforeFirstSync : Math.max(lastSync - month, timeBeforeFirstSync);

/** When each kind of data was last synced, and whether that went well. */
export class SyncBookkeeping {
  readonly #settings: SettingsStore;

  constructor(settings: SettingsStore) {
    this.#settings = settings;
  }

  /** Takes over what another window has written a moment ago. */
  async reload(name: SyncHandlerName): Promise<void> {
    await Promise.all([this.#settings.reload(name), this.#settings.reload(`${name}_last_sync`)]);
  }

  /** Whether a run has ever gone well, in whichever window. */
  async hasSynced(name: SyncHandlerName): Promise<boolean> {
    await this.reload(name);
    return this.#settings.has(`${name}_last_sync`);
  }

  lastSyncTime(name: SyncHandlerName): number {
    return this.#settings.readNumber(`${name}_last_sync`) ?? timeBeforeFirstSync;
  }

  setLastSyncTime(name: SyncHandlerName, time: number): Promise<void> {
    return this.#settings.write(`${name}_last_sync`, time);
  }

  lastSyncSucceeded(name: SyncHandlerName): boolean {
    return this.#settings.readFlag(name) ?? true;
  }

  setLastSyncSucceeded(name: SyncHandlerName, succeeded: boolean): Promise<void> {
    return this.#settings.write(name, succeeded);
  }

  /** The next run fetches everything: for data that is gone from the device. */
  async forget(name: SyncHandlerName): Promise<void> {
    await this.setLastSyncSucceeded(name, false);
    await this.#settings.remove(`${name}_last_sync`);
  }
}
