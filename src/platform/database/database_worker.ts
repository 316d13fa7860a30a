import { canKeepFiles } from "../files/can_keep_files";
import { openWhenFree } from "../files/open_when_free";
import { type CallEngine, callEngine, type DatabaseEngine } from "./database_engine";
import { openMemoryEngine } from "./open_memory_engine";
import { openOnce } from "./open_once";
import { PoolStorage } from "./pool_storage";
import { shareEngine } from "./shared_engine";
import { SqliteEngine } from "./sqlite_engine";
import { startSqlite } from "./start_sqlite";
import type { WorkerAnswer, WorkerCall } from "./worker_engine";

async function openPool(): Promise<DatabaseEngine> {
  const sqlite = await startSqlite();
  return openWhenFree(async () => new SqliteEngine(sqlite, await PoolStorage.open(sqlite)));
}

async function connect(): Promise<CallEngine> {
  if (await canKeepFiles()) return shareEngine(openPool, navigator.locks);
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
