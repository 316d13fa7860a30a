import { type CallEngine, callEngine, type DatabaseEngine } from "./database_engine";
import { openMemoryEngine } from "./open_memory_engine";
import { openOnce } from "./open_once";
import { PoolStorage } from "./pool_storage";
import { shareEngine } from "./shared_engine";
import { SqliteEngine } from "./sqlite_engine";
import { startSqlite } from "./start_sqlite";
import type { WorkerAnswer, WorkerCall } from "./worker_engine";

const triesToOpen = 20;

/** The files of a window that has just closed may stay taken for a moment. */
async function openPool(): Promise<DatabaseEngine> {
  const sqlite = await startSqlite();
  for (let tries = 1; ; tries += 1) {
    try {
      return new SqliteEngine(sqlite, await PoolStorage.open(sqlite));
    } catch (error) {
      if ((error as Error).name !== "NoModificationAllowedError" || tries === triesToOpen) throw error;
      await new Promise((resolve) => setTimeout(resolve, 50));
    }
  }
}

/** Private windows of some browsers have the functions and refuse them. */
async function canStoreFiles(): Promise<boolean> {
  try {
    await navigator.storage.getDirectory();
    return "createSyncAccessHandle" in FileSystemFileHandle.prototype && navigator.locks !== undefined;
  } catch {
    return false;
  }
}

async function connect(): Promise<CallEngine> {
  if (await canStoreFiles()) return shareEngine(openPool, navigator.locks);
  const findEngine = openOnce(openMemoryEngine);
  return async (method, values) => callEngine(await findEngine(), method, values);
}

const connected = connect();

export const callDatabase: CallEngine = async (method, values) => (await connected)(method, values);

async function answer({ id, method, values }: WorkerCall): Promise<WorkerAnswer> {
  try {
    return { id, value: await callDatabase(method, values) };
  } catch (error) {
    return { id, error: (error as Error).message };
  }
}

self.onmessage = async ({ data: calls }: MessageEvent<WorkerCall[]>) => {
  self.postMessage(await Promise.all(calls.map(answer)));
};
