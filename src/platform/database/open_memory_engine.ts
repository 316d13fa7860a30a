import type { DatabaseEngine } from "./database_engine";
import { MemoryStorage } from "./memory_storage";
import { SqliteEngine } from "./sqlite_engine";
import { startSqlite } from "./start_sqlite";

/** An engine whose databases end with the process, for tests and for building the prepared databases. */
export async function openMemoryEngine(): Promise<DatabaseEngine> {
  const sqlite = await startSqlite();
  return new SqliteEngine(sqlite, new MemoryStorage(sqlite));
}
