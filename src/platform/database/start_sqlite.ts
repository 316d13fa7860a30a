import init, { type Sqlite3Static } from "@sqlite.org/sqlite-wasm";

/** What fails is thrown, so it need not be printed as well. */
export function startSqlite(): Promise<Sqlite3Static> {
  Object.assign(globalThis, { sqlite3ApiConfig: { warn: () => {} } });
  return init();
}
