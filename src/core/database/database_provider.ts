import { text } from "../../l10n/first_texts";
import { goFirst } from "../../platform/connectivity/go_first";
import type { Database } from "../../platform/database/database";
import type { DatabaseEngine, OpenMode } from "../../platform/database/database_engine";
import { EngineDatabase } from "../../platform/database/engine_database";
import { openPrivateFiles } from "../../platform/files/open_private_files";
import type { PrivateFiles } from "../../platform/files/private_files";
import { runExclusively } from "../../platform/locks/run_exclusively";
import { ApiError, ExplainedError } from "../api/api_error";
import { debugPrint } from "../logging/debug_print";
import { handleGlobalException } from "../logging/handle_global_exception";
import type { SettingsStore } from "../settings/settings_store";
import { SyncBookkeeping } from "../sync/sync_bookkeeping";
import { type AssetDatabase, assetDatabases, preparedFiles } from "./asset_databases";
import { awaitDatabase, noteShare } from "./awaited_database";
import { type PrayerBookDatabase, prayerBookDatabases } from "./prayer_book_databases";
import { type PrebuiltDatabase, parseDatabaseFileName, versionedDatabaseFileName } from "./prebuilt_database";

const applicationFile = "application_database.db";
const downloadFile = "download.db";

/** So many milliseconds may pass before a file of the app begins to come, and before it goes on. */
const longestSilence = 60_000;

/** So many milliseconds a user waits for a newer file while there is an earlier one. */
const patience = 2000;

export class DatabaseNotExistsException extends Error {
  override readonly name = "DatabaseNotExistsException";
}

/**
 * Owns the app's database files. Opening brings a database up to date first, once for all callers, and a failed
 * opening is tried again by the next caller. Handles stay good when a file is replaced by a newer version.
 */
export class DatabaseProvider {
  readonly #engine: DatabaseEngine;
  readonly #files: PrivateFiles;
  readonly #settings: SettingsStore;
  readonly #loadAsset: (name: string) => Promise<Blob>;
  readonly #prepared = new Map<string, Promise<void>>();
  /** One for all readers. From its end on, an earlier file is taken at once. */
  #patience: Promise<boolean> | undefined;

  constructor(
    engine: DatabaseEngine,
    settings: SettingsStore,
    files: PrivateFiles = openPrivateFiles(),
    loadAsset: (name: string) => Promise<Blob> = fetchAsset,
  ) {
    this.#engine = engine;
    this.#settings = settings;
    this.#files = files;
    this.#loadAsset = loadAsset;
  }

  /** The user's own data. */
  async getOrOpenApplicationDatabase(): Promise<Database> {
    const ready = this.#prepareOnce(applicationFile, async () => {
      const { moveLegacyUserDatabase, upgradeApplicationDatabase } = await import("./upgrades");
      await moveLegacyUserDatabase(this.#engine, this.#files, applicationFile);
      await upgradeApplicationDatabase(this.#open(applicationFile, "create"));
    });
    await awaitDatabase(applicationFile, ready);
    return this.#open(applicationFile, "write");
  }

  /** What the download manager has fetched. */
  async getDownloadDatabase(): Promise<Database> {
    await this.#prepareOnce(downloadFile, async () => {
      const { upgradeDownloadDatabase } = await import("./upgrades");
      await upgradeDownloadDatabase(this.#open(downloadFile, "create"));
    });
    return this.#open(downloadFile, "write");
  }

  /** Fails with a `DatabaseNotExistsException` for a prayer book that has not been downloaded. */
  async openPrebuiltDatabase(database: PrebuiltDatabase): Promise<Database> {
    const mode = database.isReadOnly ? "read" : "write";
    if (isAsset(database)) {
      const copying = this.ensurePrebuiltDatabaseFile(database);
      const isThere = copying.then(
        () => true,
        () => false,
      );
      this.#patience ??= new Promise((resolve) => setTimeout(resolve, patience, false));
      // A new build that has had no good network yet goes on with the file of the one before.
      const earlier = (await Promise.race([isThere, this.#patience]))
        ? 0
        : await this.findEarlierVersion(database);
      if (earlier > 0) {
        let file = versionedDatabaseFileName(database, earlier);
        void isThere.then((isThere) => {
          if (isThere) file = this.#currentFile(database);
        });
        return this.#open(() => file, mode);
      }
      await awaitDatabase(database.name, copying);
    } else if (!(await this.checkPrebuiltDatabaseFileExists(database))) {
      throw new DatabaseNotExistsException(`DB ${database.name} IS NOT EXISTS`);
    }
    return this.#open(() => this.#currentFile(database), mode);
  }

  /** Opens the file of an earlier version, to take out what the new one lacks. */
  openEarlierDatabase(database: PrebuiltDatabase, version: number): Database {
    return this.#open(versionedDatabaseFileName(database, version), "read");
  }

  /** Copies the database from the app's assets when the file of its version is missing. */
  ensurePrebuiltDatabaseFile(database: AssetDatabase): Promise<void> {
    const file = this.#currentFile(database);
    return this.#prepareOnce(file, async () => {
      if ((await this.#engine.listFiles()).includes(file)) return;
      const content = await this.#loadAsset(database.name);
      if (!(await isWhole(content, database.version))) throw hostFailure(`something else came for ${file}`);
      // First, so that an app killed between the two loses nothing but time.
      const bookkeeping = new SyncBookkeeping(this.#settings);
      for (const name of database.syncedBy) await bookkeeping.forget(name);
      await this.#engine.addFile(file, content);
      debugPrint(`PrebuiltDatabase: ${file} is copied in databases/`);
    });
  }

  /**
   * Also deletes what earlier builds have left and nothing needs any more. A database that cannot be had keeps
   * none of the others waiting: it is copied when it is first opened, or at the next start.
   */
  async copyAllPrebuiltDatabases(): Promise<void> {
    const start = performance.now();
    debugPrint("DatabaseProvider: start copy all database");
    await this.#deleteTrials().catch(handleGlobalException);
    const databases = Object.values(assetDatabases);
    const copy = async (database: AssetDatabase) => {
      await this.ensurePrebuiltDatabaseFile(database);
      await this.deleteOtherPrebuiltDatabaseVersions(database);
    };
    await Promise.all(databases.map((database) => copy(database).catch(handleGlobalException)));
    const seconds = (performance.now() - start) / 1000;
    debugPrint(`DatabaseProvider: end copy all database, left time=${seconds.toFixed(3)} s`);
  }

  /**
   * Installs a downloaded database and makes it the current version. It is refused unless it opens and has the
   * tables; until it is in place, the earlier version stays in use.
   */
  async installPrebuiltDatabase(
    database: PrebuiltDatabase,
    version: number,
    content: Blob,
    tables: readonly string[],
  ): Promise<void> {
    await runExclusively(database.name, async () => {
      const found = await this.#engine.inspect(content);
      const missing = tables.filter((table) => !found.tables.includes(table));
      if (missing.length > 0) throw new Error(`${database.name} has no table ${missing.join(", ")}`);
      if (found.isDamaged) throw new Error(`${database.name} is damaged`);
      const file = versionedDatabaseFileName(database, version);
      await this.#engine.removeFile(file);
      await this.#engine.addFile(file, content);
      await this.#settings.write(versionKey(database), version);
      await this.deleteOtherPrebuiltDatabaseVersions(database);
    });
  }

  async isOfflineDatabaseInstalled(book: PrayerBookDatabase): Promise<boolean> {
    return this.checkPrebuiltDatabaseFileExists(prayerBookDatabases[book]);
  }

  async checkPrebuiltDatabaseFileExists(database: PrebuiltDatabase): Promise<boolean> {
    try {
      return (await this.#engine.listFiles()).includes(this.#currentFile(database));
    } catch (error) {
      handleGlobalException(error);
      return false;
    }
  }

  /** The version of a database that is there; nothing when it isn't. */
  async findInstalledVersion(database: PrebuiltDatabase): Promise<number | undefined> {
    return (await this.checkPrebuiltDatabaseFileExists(database))
      ? this.#currentVersion(database)
      : undefined;
  }

  /** A file that cannot be deleted stays until the next time. */
  async deleteOtherPrebuiltDatabaseVersions(database: PrebuiltDatabase): Promise<void> {
    const current = this.#currentVersion(database);
    for (const file of await this.#engine.listFiles()) {
      const { name, version } = parseDatabaseFileName(file);
      if (name !== database.name || version === current) continue;
      await this.#engine.removeFile(file).catch(handleGlobalException);
    }
  }

  /** The version of the file that was there before the current one; 0 when it is gone. */
  async findEarlierVersion(database: PrebuiltDatabase): Promise<number> {
    const current = this.#currentVersion(database);
    const files = (await this.#engine.listFiles()).map(parseDatabaseFileName);
    const earlier = files.filter(({ name, version }) => name === database.name && version !== current);
    return Math.max(0, ...earlier.map(({ version }) => version));
  }

  /** False when the browser keeps no files for the app: all data is lost when its last window closes. */
  isPersistent(): Promise<boolean> {
    return this.#engine.isPersistent();
  }

  /** In these, earlier builds looked into a downloaded book. One stayed when the app ended meanwhile. */
  async #deleteTrials(): Promise<void> {
    for (const file of await this.#engine.listFiles())
      if (file.startsWith("trial_")) await this.#engine.removeFile(file);
  }

  #currentVersion(database: PrebuiltDatabase): number {
    return database.version ?? this.#settings.readNumber(versionKey(database)) ?? 1;
  }

  #currentFile(database: PrebuiltDatabase): string {
    return versionedDatabaseFileName(database, this.#currentVersion(database));
  }

  #open(file: string | (() => string), mode: OpenMode): Database {
    return new EngineDatabase(this.#engine, typeof file === "string" ? () => file : file, mode);
  }

  /** Once in this window and never beside another window that does the same. */
  #prepareOnce(file: string, prepare: () => Promise<void>): Promise<void> {
    const earlier = this.#prepared.get(file);
    if (earlier) return earlier;
    const prepared = goFirst(() => runExclusively(file, prepare));
    this.#prepared.set(file, prepared);
    prepared.catch(() => this.#prepared.delete(file));
    return prepared;
  }
}

const versionKey = ({ name }: PrebuiltDatabase) => `${name}_version` as const;

const isAsset = (database: PrebuiltDatabase): database is AssetDatabase => database.version !== undefined;

/** A host may answer with a page, with a part of the file, or with the one of another build. The header tells. */
async function isWhole(content: Blob, version: number): Promise<boolean> {
  if (content.size < 100) return false;
  const header = new DataView(await content.slice(0, 100).arrayBuffer());
  const [pageSize, pageCount, ownVersion] = [
    header.getUint16(16),
    header.getUint32(28),
    header.getUint32(60),
  ];
  return ownVersion === version && pageSize * pageCount === content.size;
}

/** It may go well a moment later. The user is told of the server, as when a screen can't be had. */
const hostFailure = (cause: string) => new ExplainedError(text("no_internet"), { cause });

/** Past the browser's cache, which may still hold the file of an earlier version. */
function fetchAsset(name: string): Promise<Blob> {
  return new Promise((resolve, reject) => {
    // Unlike `fetch`, it tells how far it is without handing the page every byte, which would hold that up.
    const request = new XMLHttpRequest();
    let giveUp: ReturnType<typeof setTimeout>;
    const wait = () => {
      clearTimeout(giveUp);
      giveUp = setTimeout(() => request.abort(), longestSilence);
    };
    request.onprogress = ({ lengthComputable, loaded, total }) => {
      wait();
      // A host that packs the file does not say how long it is.
      const size = lengthComputable ? total : preparedFiles[name]!.size;
      noteShare(name, Math.min(loaded / size, 1));
    };
    request.onloadend = () => {
      clearTimeout(giveUp);
      if (request.status === 200) resolve(request.response);
      else if (request.status === 0) reject(new ApiError("connectionError"));
      else reject(hostFailure(`${name} came with status ${request.status}`));
    };
    request.open("GET", `/database/${name}`);
    request.setRequestHeader("cache-control", "no-cache");
    request.responseType = "blob";
    request.send();
    wait();
  });
}
