import { beforeEach, expect, it, vi } from "vitest";
import type { Database } from "../../platform/database/database";
import type { DatabaseEngine } from "../../platform/database/database_engine";
import { openMemoryEngine } from "../../platform/database/open_memory_engine";
import { MemoryFiles } from "../../platform/files/memory_files";
import { MemorySettingsStorage } from "../../platform/settings_storage/memory_settings_storage";
import { ApiError } from "../api/api_error";
import { SettingsStore } from "../settings/settings_store";
import { type ApplicationTable, applicationTables } from "./application_tables";
import { assetDatabases } from "./asset_databases";
import { awaitedShare } from "./awaited_database";
import { DatabaseNotExistsException, DatabaseProvider } from "./database_provider";
import { prayerBookDatabases } from "./prayer_book_databases";

const applicationFile = "application_database.db";
const { mafatih } = prayerBookDatabases;

let engine: DatabaseEngine;
let files: MemoryFiles;
let settings: MemorySettingsStorage;
let store: SettingsStore;
let provider: DatabaseProvider;
const loadAsset = vi.fn<(name: string) => Promise<Blob>>();

beforeEach(async () => {
  engine = await openMemoryEngine();
  files = new MemoryFiles();
  settings = new MemorySettingsStorage();
  store = await SettingsStore.open(settings);
  loadAsset.mockReset().mockImplementation(makeAsset);
  provider = new DatabaseProvider(engine, store, files, loadAsset);
});

/** The prepared database of this name, as the build would make it. */
function makeAsset(name: string): Promise<Blob> {
  const { version } = Object.values(assetDatabases).find((database) => database.name === name)!;
  return makeDatabase("verse", `PRAGMA user_version = ${version}`);
}

/** A database file with one table of one row. */
async function makeDatabase(table: string, ...later: string[]): Promise<Blob> {
  const statements = [
    `CREATE TABLE ${table} (id INTEGER PRIMARY KEY)`,
    `INSERT INTO ${table} VALUES (1)`,
    ...later,
  ];
  const maker = await openMemoryEngine();
  await maker.run(
    "made.db",
    "create",
    statements.map((sql) => ({ sql })),
  );
  return maker.readFile("made.db");
}

const column = async (database: Database, sql: string) =>
  (await database.query(sql)).map((row) => Object.values(row)[0]);

it("makes all tables of a new application database, with one selected city", async () => {
  const [database] = await Promise.all([
    provider.getOrOpenApplicationDatabase(),
    provider.getOrOpenApplicationDatabase(),
  ]);
  const tables = await column(
    database,
    "SELECT name FROM sqlite_schema WHERE type = 'table' AND name NOT LIKE 'sqlite%'",
  );
  expect(tables).toEqual(Object.keys(applicationTables));
  expect(await database.query("SELECT cityId, isSelected FROM calendar_cities")).toEqual([
    { cityId: 280, isSelected: 1 },
  ]);
  expect(await column(database, "PRAGMA user_version")).toEqual([28]);
});

it.each([
  { version: 26, narrations: "id, narration, enNarration", favorites: undefined },
  {
    version: 27,
    narrations: "id, narration, enNarration, arNarration, urNarration",
    favorites: "id, type, ref_id, name",
  },
])(
  "upgrades a file of version $version and keeps the user's rows",
  async ({ version, narrations, favorites }) => {
    const statements = [
      "CREATE TABLE calendar_cities (id INTEGER PRIMARY KEY, cityId INTEGER, isSelected BOOLEAN)",
      "INSERT INTO calendar_cities VALUES (1, 7, 1)",
      `CREATE TABLE narrations (${narrations})`,
      "INSERT INTO narrations (narration) VALUES ('text')",
      "CREATE TABLE azan_reports (old)",
      ...(favorites ? [`CREATE TABLE prayer_favorite (${favorites})`] : []),
      `PRAGMA user_version = ${version}`,
    ];
    await engine.run(
      applicationFile,
      "create",
      statements.map((sql) => ({ sql })),
    );
    const database = await provider.getOrOpenApplicationDatabase();
    expect(await database.query("SELECT cityId, isSelected FROM calendar_cities")).toEqual([
      { cityId: 7, isSelected: 1 },
    ]);
    expect(
      await column(database, "SELECT narration FROM narrations WHERE arNarration IS urNarration"),
    ).toEqual(["text"]);
    for (const sql of [
      "SELECT deleted_at FROM prayer_favorite",
      "SELECT alarmType FROM azan_reports",
      "SELECT id FROM notes",
    ]) {
      expect(await database.query(sql)).toEqual([]);
    }
  },
);

it("adds new tables and columns to a stored file and keeps its rows", async () => {
  // What can't come later, since SQLite gives the rows that are there nothing for it.
  const firstColumns: Partial<Record<ApplicationTable, string>> = {
    azan_reports: "id",
    calendar_cities: "id, cityId",
    notes: "id",
    scheduled_notifications: "id, time, date, title, body, payload",
    quran_sooreh_pages: "sooreh_id, page_id",
    recitations: "id, text",
    reminders: "id",
    history: "id, keyword",
  };
  const tables = Object.entries(firstColumns);
  const statements = [
    ...tables.map(([table, columns]) => `CREATE TABLE ${table} (${columns})`),
    ...tables.map(([table]) => `INSERT INTO ${table} DEFAULT VALUES`),
    "CREATE TABLE later (id)",
    "PRAGMA user_version = 28",
  ];
  await engine.run(
    applicationFile,
    "create",
    statements.map((sql) => ({ sql })),
  );
  const database = await provider.getOrOpenApplicationDatabase();
  for (const [table, columns] of Object.entries(applicationTables)) {
    const names = columns.map((text) => text.split(" ")[0]);
    const rows = await database.query(`SELECT ${names} FROM ${table}`);
    expect([table, rows.length]).toEqual([table, table in firstColumns ? 1 : 0]);
  }
  expect(await database.query("SELECT * FROM later")).toEqual([]);
});

it("leaves nothing half done when the upgrade fails, and goes on with the next call", async () => {
  const blocking = ["CREATE TABLE other (id)", "CREATE INDEX history ON other (id)"];
  await engine.run(
    applicationFile,
    "create",
    blocking.map((sql) => ({ sql })),
  );
  await expect(provider.getOrOpenApplicationDatabase()).rejects.toThrow("history");
  expect(await engine.query(applicationFile, "write", "SELECT name FROM sqlite_schema", [])).toHaveLength(2);
  await engine.run(applicationFile, "write", [{ sql: "DROP INDEX history" }]);
  await provider.getOrOpenApplicationDatabase();
});

it("puts an earlier app's database in place and keeps the replaced one", async () => {
  await engine.addFile(applicationFile, await makeDatabase("mine"));
  await files.write("documents/velmorvm_user_database.db", await makeDatabase("earlier"));
  const database = await provider.getOrOpenApplicationDatabase();
  expect(await column(database, "SELECT id FROM earlier")).toEqual([1]);
  expect(await engine.query("application_database.backup1.db", "read", "SELECT id FROM mine", [])).toEqual([
    { id: 1 },
  ]);
  expect(await files.list("documents")).toEqual([]);
});

it("keeps the application database when the earlier one cannot be read", async () => {
  await engine.addFile(applicationFile, await makeDatabase("mine"));
  await files.write("documents/velmorvm_user_database.db", "no database");
  expect(await column(await provider.getOrOpenApplicationDatabase(), "SELECT id FROM mine")).toEqual([1]);
  expect(await files.list("documents")).toHaveLength(1);
});

it("copies a prepared database once and has its synced rows fetched again", async () => {
  await store.write("IdeaSyncHandler_last_sync", 5);
  const [database] = await Promise.all([
    provider.openPrebuiltDatabase(assetDatabases.idea),
    provider.openPrebuiltDatabase(assetDatabases.idea),
    new DatabaseProvider(engine, store, files, loadAsset).openPrebuiltDatabase(assetDatabases.idea),
  ]);
  expect(loadAsset).toHaveBeenCalledOnce();
  expect(await column(database, "SELECT id FROM verse")).toEqual([1]);
  expect(Object.fromEntries(settings.values)).toEqual({ IdeaSyncHandler: false });
});

it("deletes what earlier builds have left once the new files are there, whatever their versions", async () => {
  const old = await makeDatabase("verse");
  const kept = ["quran_more.v1.db"];
  const left = ["quran.db", "quran.v9.db", "quran.v32.db", "trial_mafatih.db"];
  for (const name of [...left, ...kept]) await engine.addFile(name, old);
  expect(await provider.findEarlierVersion(assetDatabases.quran)).toBe(32);
  const earlier = provider.openEarlierDatabase(assetDatabases.quran, 32);
  expect(await column(earlier, "SELECT id FROM verse")).toEqual([1]);
  await provider.copyAllPrebuiltDatabases();
  const current = Object.values(assetDatabases).map(({ name, version }) =>
    name.replace(".db", `.v${version}.db`),
  );
  expect((await engine.listFiles()).sort()).toEqual([...kept, ...current].sort());
  expect(await provider.findEarlierVersion(assetDatabases.quran)).toBe(0);
});

it("copies the others although one cannot be had", async () => {
  loadAsset.mockRejectedValueOnce(new Error("status 500"));
  await provider.copyAllPrebuiltDatabases();
  expect(await engine.listFiles()).toHaveLength(Object.keys(assetDatabases).length - 1);
});

it("uses the older version until the new one is there", async () => {
  await engine.addFile("quran.v32.db", await makeDatabase("older"));
  loadAsset
    .mockRejectedValueOnce(new Error("offline"))
    .mockResolvedValueOnce(new Blob(["<html>".repeat(100)]))
    .mockResolvedValueOnce(await makeDatabase("verse"))
    .mockResolvedValueOnce((await makeAsset("quran.db")).slice(0, 4096));
  const open = () => provider.openPrebuiltDatabase(assetDatabases.quran);
  for (const _ of ["offline", "not a database", "of an earlier build", "cut off"]) {
    expect(await column(await open(), "SELECT id FROM older")).toEqual([1]);
    expect(await engine.listFiles()).toEqual(["quran.v32.db"]);
  }
  expect(await column(await open(), "SELECT id FROM verse")).toEqual([1]);
  loadAsset.mockRejectedValueOnce(new Error("offline"));
  await expect(provider.openPrebuiltDatabase(assetDatabases.idea)).rejects.toThrow("offline");
});

it("goes on with the older version while the new one is slow to come, and changes to it then", async () => {
  await engine.addFile("quran.v32.db", await makeDatabase("older"));
  let come!: (file: Blob) => void;
  loadAsset.mockReturnValueOnce(
    new Promise((resolve) => {
      come = resolve;
    }),
  );
  vi.useFakeTimers({ toFake: ["setTimeout"] });
  const opening = provider.openPrebuiltDatabase(assetDatabases.quran);
  await vi.runAllTimersAsync().finally(() => vi.useRealTimers());
  const database = await opening;
  expect(await column(database, "SELECT id FROM older")).toEqual([1]);
  come(await makeAsset("quran.db"));
  await provider.copyAllPrebuiltDatabases();
  expect(await column(database, "SELECT id FROM verse")).toEqual([1]);
});

it("tells who waits for a file how much of it has come, and gives it up when it stops", async () => {
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  class StalledRequest {
    status = 0;
    onprogress?: (progress: Partial<ProgressEvent>) => void;
    onloadend?: () => void;
    open() {}
    setRequestHeader() {}
    send = () => setTimeout(() => this.onprogress!({ lengthComputable: true, loaded: 1, total: 4 }), 50_000);
    abort = () => this.onloadend!();
  }
  vi.stubGlobal("XMLHttpRequest", StalledRequest);
  const opening = new DatabaseProvider(engine, store, files).openPrebuiltDatabase(assetDatabases.quran);
  const hasFailed = vi.fn();
  opening.catch(hasFailed);
  await vi.advanceTimersByTimeAsync(100_000);
  expect(hasFailed).not.toHaveBeenCalled();
  expect(awaitedShare.value).toBe(0.25);
  await vi.advanceTimersByTimeAsync(10_000);
  expect(hasFailed).toHaveBeenCalledWith(new ApiError("connectionError"));
  expect(awaitedShare.value).toBeUndefined();
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it("installs a downloaded book only when it is whole, and moves open handles to the new version", async () => {
  await expect(provider.openPrebuiltDatabase(mafatih)).rejects.toThrow(DatabaseNotExistsException);
  await provider.installPrebuiltDatabase(mafatih, 3, await makeDatabase("pages"), ["pages"]);
  const database = await provider.openPrebuiltDatabase(mafatih);
  await expect(
    provider.installPrebuiltDatabase(mafatih, 4, await makeDatabase("other"), ["pages"]),
  ).rejects.toThrow("pages");
  const rows =
    "WITH RECURSIVE row(id) AS (SELECT 2 UNION SELECT id + 1 FROM row LIMIT 5000) SELECT id FROM row";
  const whole = await makeDatabase("pages", `INSERT INTO pages ${rows}`);
  const damaged = new Blob([whole.slice(0, 8192), new Uint8Array(4096).fill(1), whole.slice(12_288)]);
  await expect(provider.installPrebuiltDatabase(mafatih, 4, damaged, ["pages"])).rejects.toThrow("damaged");
  expect(await column(database, "SELECT id FROM pages")).toEqual([1]);
  await provider.installPrebuiltDatabase(
    mafatih,
    5,
    await makeDatabase("pages", "INSERT INTO pages VALUES (2)"),
    ["pages"],
  );
  expect(await column(database, "SELECT id FROM pages")).toEqual([1, 2]);
  await expect(database.execute("DELETE FROM pages")).rejects.toThrow("readonly");
  expect(await engine.listFiles()).toEqual(["mafatih.v5.db"]);
  expect(await provider.isOfflineDatabaseInstalled("mafatih")).toBe(true);
  expect(await provider.isOfflineDatabaseInstalled("famousPray")).toBe(false);
});

it("refuses a download database of a later app and leaves it as it is", async () => {
  expect((await (await provider.getDownloadDatabase()).query("SELECT * FROM download")).length).toBe(0);
  await engine.run("download.db", "write", [{ sql: "PRAGMA user_version = 3" }]);
  const later = new DatabaseProvider(engine, store, files, loadAsset);
  await expect(later.getDownloadDatabase()).rejects.toThrow(
    "Database version 3 is newer than app version 2.",
  );
});
