import init, { type Sqlite3Static } from "@sqlite.org/sqlite-wasm";

/** What fails is thrown, so it need not be printed as well. */
export async function startSqlite(): Promise<Sqlite3Static> {
  const sqlite = await init();
  sqlite.config.warn = () => {};
  return sqlite;
}
