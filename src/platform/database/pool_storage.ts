import type { SAHPoolUtil, Sqlite3Static, Database as SqliteDatabase } from "@sqlite.org/sqlite-wasm";
import { BrowserFiles } from "../files/browser_files";
import { DatabaseError, deviceIsFull, isForWantOfRoom } from "./database";
import type { SqliteStorage } from "./sqlite_storage";

/** What SQLite keeps beside a database that is written to. */
const journalEnding = "-journal";
const firstCapacity = 14;

const trialFile = "is_there_room";
const trialSize = 1_000_000;

type PoolOptions = NonNullable<Parameters<Sqlite3Static["installOpfsSAHPoolVfs"]>[0]>;

const options = {
  initialCapacity: 1,
  verbosity: 0,
  forceReinitIfPreviouslyFailed: true,
  // Without this, a pool that cannot be opened at the moment is deleted with all that it holds. Versions of the package
  // before 3.54 do that whatever they are told: the type fails there.
  preserveOnInitFailure: true satisfies PoolOptions["preserveOnInitFailure"],
};

/** The browser's private files. All of them belong to one worker at a time. */
export class PoolStorage implements SqliteStorage {
  readonly isPersistent = true;
  readonly #pool: SAHPoolUtil;
  readonly #connections = new Map<string, SqliteDatabase>();

  private constructor(pool: SAHPoolUtil) {
    this.#pool = pool;
  }

  static async open(sqlite: Sqlite3Static): Promise<PoolStorage> {
    const stopStandingIn = standInForCheck();
    try {
      return new PoolStorage(await sqlite.installOpfsSAHPoolVfs(options));
    } catch (error) {
      throw isForWantOfRoom(error) ? new DatabaseError(deviceIsFull, { cause: error }) : error;
    } finally {
      stopStandingIn();
    }
  }

  names(): string[] {
    return this.#pool
      .getFileNames()
      .map((path) => path.slice(1))
      .filter((name) => !name.endsWith(journalEnding));
  }

  connect(name: string, isReadOnly: boolean): SqliteDatabase | Promise<SqliteDatabase> {
    return this.#connections.get(name) ?? this.#open(name, isReadOnly);
  }

  async #open(name: string, isReadOnly: boolean): Promise<SqliteDatabase> {
    const isThere = this.names().includes(name);
    await this.#makeRoom().catch((error) => {
      // On a full device, what is there can be read all the same.
      if (!isThere) throw error;
    });
    const database = new this.#pool.OpfsSAHPoolDb(`/${name}`);
    try {
      // Nobody else has the file, so the pages in memory stay valid from one statement to the next.
      database.exec("PRAGMA locking_mode = exclusive; PRAGMA journal_mode = persist");
      if (isReadOnly) database.exec("PRAGMA query_only = true");
    } catch (error) {
      database.close();
      throw error;
    }
    this.#connections.set(name, database);
    return database;
  }

  disconnect(name: string): void {
    this.#connections.get(name)?.close();
    this.#connections.delete(name);
  }

  async add(name: string, content: Blob): Promise<void> {
    await this.#makeRoom();
    this.#pool.unlink(`/${name}${journalEnding}`);
    const reader = content.stream().getReader();
    await this.#pool.importDb(`/${name}`, async () => (await reader.read()).value);
  }

  remove(name: string): void {
    this.disconnect(name);
    this.#pool.unlink(`/${name}${journalEnding}`);
    this.#pool.unlink(`/${name}`);
  }

  async lacksRoom(failure: Error): Promise<boolean> {
    // Chromium tells of a full device by a number alone, of which the pool makes a sentence.
    if (isForWantOfRoom(failure) || failure.message.startsWith("Expected to write")) return true;
    // SQLite has the same words for other faults, so a file is tried.
    if (!/disk I\/O error|unable to open/.test(failure.message)) return false;
    const files = new BrowserFiles();
    try {
      await files.write(trialFile, new Blob([new Uint8Array(trialSize)]));
      await files.remove(trialFile);
      return false;
    } catch (error) {
      return isForWantOfRoom(error);
    }
  }

  /** The pool creates its files ahead: a database needs one and another for its journal. */
  async #makeRoom(): Promise<void> {
    const capacity = this.#pool.getCapacity();
    if (capacity - this.#pool.getFileCount() >= 2) return;
    const missing = Math.max(firstCapacity - capacity, 4);
    await Promise.all(Array.from({ length: missing }, () => this.#pool.addCapacity(1)));
  }
}

/**
 * SQLite first makes an empty file, by which it knows browsers that are older than the app's. A full device has no room
 * for that, and nothing on it could be read any more, nor deleted. So the first folder that it gets is none.
 */
function standInForCheck(): () => void {
  const { storage } = navigator;
  const stop = () => void Reflect.deleteProperty(storage, "getDirectory");
  const file = { createSyncAccessHandle: async () => ({ close() {} }) };
  const folder = { getFileHandle: async () => file, removeEntry: async () => {} };
  const getDirectory = async () => {
    stop();
    return folder;
  };
  Object.defineProperty(storage, "getDirectory", { value: getDirectory, configurable: true });
  return stop;
}
