import { beforeEach, expect, it, vi } from "vitest";
import { EngineDatabase } from "../../platform/database/engine_database";
import { openMemoryEngine } from "../../platform/database/open_memory_engine";
import { MemorySettingsStorage } from "../../platform/settings_storage/memory_settings_storage";
import { ApiError } from "../api/api_error";
import { JsonRecord } from "../api/json_record";
import { SettingsStore } from "../settings/settings_store";
import { DataSyncManager, type SyncServer } from "./data_sync_manager";
import type { EntitySyncHandler, SyncRun } from "./entity_sync_handler";
import { SyncBookkeeping } from "./sync_bookkeeping";

const firstTime = 1641042000000;
const offline = new ApiError("offline");
const tooBusy = new ApiError("badResponse", { status: 503, mediaType: "", json: new JsonRecord("") });
const broken = new Error("broken");

const server = {
  readFlags: vi.fn<SyncServer["readFlags"]>(),
  reportSynced: vi.fn<SyncServer["reportSynced"]>(),
};
let settings: MemorySettingsStorage;
let manager: DataSyncManager;

beforeEach(async () => {
  vi.useFakeTimers({ now: 5000, toFake: ["Date"] });
  server.readFlags.mockReset().mockResolvedValue({});
  server.reportSynced.mockReset().mockResolvedValue();
  settings = new MemorySettingsStorage();
  manager = new DataSyncManager(await SettingsStore.open(settings), server);
  return () => vi.useRealTimers();
});

/** Notes that are synced only when a run is forced, and take a second each time. */
function makeHandler(...results: ("done" | Error)[]) {
  const sync = vi.fn<(run: SyncRun) => Promise<void>>();
  for (const result of results) {
    sync.mockImplementationOnce(async () => {
      vi.setSystemTime(Date.now() + 1000);
      if (result instanceof Error) throw result;
    });
  }
  return { name: "NoteSyncJob", kind: "note", needsSync: async (forced: boolean) => forced, sync } as const;
}

it.each([
  { results: [offline, "done" as const], tries: 2 },
  { results: [tooBusy, "done" as const], tries: 2 },
  { results: [offline, offline, offline, "done" as const], tries: 3, failure: offline },
  { results: [broken, "done" as const], tries: 1, failure: broken },
])("tries $results and ends with $failure", async ({ results, tries, failure }) => {
  const handler = makeHandler(...results);
  expect(await manager.runEntitySyncJob(handler, true)).toBe(failure);
  const succeeded = failure === undefined;
  expect(handler.sync).toHaveBeenCalledTimes(tries);
  expect(handler.sync).toHaveBeenLastCalledWith({
    since: firstTime,
    startedAt: 4000 + tries * 1000,
    isRepeated: tries > 1,
  });
  const time = succeeded ? { NoteSyncJob_last_sync: 4000 + tries * 1000 } : {};
  expect(Object.fromEntries(settings.values)).toEqual({ NoteSyncJob: succeeded, ...time });
  expect(server.reportSynced.mock.calls).toEqual(succeeded ? [["note"]] : []);
});

it("keeps the time of a run also when the server could not be told of it", async () => {
  server.reportSynced.mockRejectedValue(new Error("offline"));
  await manager.runEntitySyncJob(makeHandler("done"), true);
  expect(Object.fromEntries(settings.values)).toEqual({ NoteSyncJob: true, NoteSyncJob_last_sync: 5000 });
});

it("runs a handler at the start when the server has news or the last run failed", async () => {
  const handler = makeHandler("done", offline, offline, offline, "done");
  manager.addSyncHandler(handler);
  manager.addSyncHandler(makeHandler());
  const runs: number[] = [];
  const failures: unknown[] = [];
  for (const note of [false, true, true, false, false]) {
    server.readFlags.mockRejectedValueOnce(new Error("busy")).mockResolvedValueOnce({ note });
    await manager.syncAllHandlers().catch((error) => failures.push(error));
    runs.push(handler.sync.mock.calls.length);
  }
  expect(runs).toEqual([0, 1, 4, 5, 5]);
  // The start begins again after it.
  expect(failures).toEqual([offline]);
});

it("begins again with what the server was too busy for, and with nothing else", async () => {
  const events = { ...makeHandler("done", "done"), name: "EventSyncHandler", kind: undefined } as const;
  const notes = makeHandler(offline, offline, offline, "done");
  const waiting = new Set<EntitySyncHandler>(
    [events, notes].map((one) => ({ ...one, needsSync: async () => true })),
  );
  await expect(manager.syncAllHandlers(waiting)).rejects.toBe(offline);
  await manager.syncAllHandlers(waiting);
  expect([events, notes].map(({ sync }) => sync.mock.calls.length)).toEqual([1, 4]);
});

it("asks a server that is too busy only once at the start, which comes back to it", async () => {
  const notes = makeHandler(tooBusy, "done");
  manager.addSyncHandler(notes);
  server.readFlags.mockRejectedValueOnce(tooBusy).mockResolvedValue({ note: true });
  const asked: number[][] = [];
  for (let start = 1; start <= 3; start += 1) {
    await manager.syncAllHandlers().catch((error) => expect(error).toBe(tooBusy));
    asked.push([server.readFlags.mock.calls.length, notes.sync.mock.calls.length]);
  }
  expect(asked).toEqual([
    [1, 0],
    [2, 1],
    [3, 2],
  ]);
});

it("sends once what two windows have seen", async () => {
  const other = new DataSyncManager(await SettingsStore.open(settings), server);
  const sent: number[] = [];
  const handler: EntitySyncHandler = {
    name: "NoteSyncJob",
    needsSync: async (_forced, since) => since === firstTime,
    async sync({ since }) {
      sent.push(since);
    },
  };
  await Promise.all([manager, other].map((window) => window.runEntitySyncJob(handler)));
  expect(sent).toEqual([firstTime]);
});

it("fetches everything when a new file of the database comes during a run", async () => {
  const store = await SettingsStore.open(settings);
  const bookkeeping = new SyncBookkeeping(store);
  await bookkeeping.setLastSyncTime("NoteSyncJob", 4000);
  const fetched: number[] = [];
  await new DataSyncManager(store, server).runEntitySyncJob({
    name: "NoteSyncJob",
    needsSync: async () => true,
    async sync({ since }) {
      fetched.push(since);
      if (fetched.length === 1) await bookkeeping.forget("NoteSyncJob");
    },
  });
  expect(fetched).toEqual([4000, firstTime]);
  expect(bookkeeping.lastSyncTime("NoteSyncJob")).toBe(5000);
});

it("runs only what needs no flags when the server does not answer, and the rest once it does", async () => {
  for (let tries = 1; tries <= 3; tries += 1) server.readFlags.mockRejectedValueOnce(new Error("busy"));
  const narrations: EntitySyncHandler = {
    name: "NarrationSyncHandler",
    needsSync: async () => true,
    sync: vi.fn(async () => {}),
  };
  const notes = { ...makeHandler("done"), needsSync: async () => true };
  for (const handler of [notes, narrations]) manager.addSyncHandler(handler);
  await expect(manager.syncAllHandlers()).rejects.toThrow("busy");
  expect([vi.mocked(narrations.sync).mock.calls.length, notes.sync.mock.calls.length]).toEqual([1, 0]);
  await manager.syncAllHandlers();
  expect(notes.sync).toHaveBeenCalledTimes(1);
});

it("sends a note that was edited during a run with the next one", async () => {
  const database = new EngineDatabase(await openMemoryEngine(), () => "a.db", "create");
  await database.execute("CREATE TABLE notes (id INTEGER, createdAt, updatedAt, deletedAt, idInServer)");
  const add = (...values: (number | null)[]) =>
    database.execute("INSERT INTO notes VALUES (?, ?, ?, ?, ?)", values);
  const changed = async (since: number) =>
    (
      await database.query<{ id: number }>("SELECT id FROM notes WHERE max(updatedAt, createdAt) > ?", [
        since,
      ])
    ).map(({ id }) => id);
  const sent: number[][] = [];
  await add(1, 10, firstTime + 1, null, 1);
  const handler: EntitySyncHandler = {
    name: "NoteSyncJob",
    needsSync: async (_forced, since) => (await changed(since)).length > 0,
    async sync({ since, startedAt }) {
      sent.push(await changed(since));
      vi.setSystemTime(startedAt + 10);
      if (sent.length === 1) {
        await database.execute("UPDATE notes SET updatedAt = ? WHERE id = 1", [Date.now()]);
        await add(2, Date.now(), Date.now(), null, null);
        await add(3, 10, startedAt, null, 3);
      }
      vi.setSystemTime(startedAt + 1000);
    },
  };
  vi.setSystemTime(firstTime + 5000);
  for (let run = 0; run < 3; run += 1) {
    await manager.runEntitySyncJob(handler);
    vi.setSystemTime(Date.now() + 5000);
  }
  expect(sent).toEqual([[1], [1, 2]]);
});
