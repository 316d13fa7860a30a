import init, { type Sqlite3Static, type SqlValue } from "@sqlite.org/sqlite-wasm";

/** What fails is thrown, so it need not be printed as well. */
export async function startSqlite(): Promise<Sqlite3Static> {
  const sqlite = await init();
  sqlite.config.warn = () => {};
  const { capi } = sqlite;
  // Each database that is opened gets it.
  capi.sqlite3_auto_extension((database) =>
    capi.sqlite3_create_function(database, "regexp", 2, capi.SQLITE_UTF8, 0, matches, 0, 0),
  );
  return sqlite;
}

/** SQL's `text REGEXP pattern`, which SQLite leaves to others. Capitals count as small letters. */
function matches(_context: unknown, pattern: SqlValue, text: SqlValue): SqlValue {
  return typeof text === "string" && new RegExp(String(pattern), "iu").test(text) ? 1 : 0;
}
