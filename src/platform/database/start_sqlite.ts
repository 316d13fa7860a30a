import init, { type Sqlite3Static, type WasmPointer } from "@sqlite.org/sqlite-wasm";

/** What fails is thrown, so it need not be printed as well. */
export async function startSqlite(): Promise<Sqlite3Static> {
  const sqlite = await init();
  sqlite.config.warn = () => {};
  const { capi } = sqlite;
  const matches = installMatches(sqlite);
  // Each database that is opened gets it.
  capi.sqlite3_auto_extension((database) =>
    capi.sqlite3_create_function(database, "regexp", 2, capi.SQLITE_UTF8, 0, matches, 0, 0),
  );
  return sqlite;
}

/**
 * SQL's `text REGEXP pattern`, which SQLite leaves to others. Capitals count as small letters. It takes both as they lie
 * in SQLite's memory, and reads the pattern once a query: for each row, that would take longer than the search.
 */
function installMatches({ capi, wasm }: Sqlite3Static): WasmPointer {
  const patterns = new Map<number, RegExp>();
  let lastKey = 0;
  const forget = wasm.installFunction("v(p)", (key: number) => void patterns.delete(key));

  function readPattern(context: WasmPointer, value: WasmPointer): RegExp {
    const known = patterns.get(capi.sqlite3_get_auxdata(context, 0));
    if (known) return known;
    const pattern = new RegExp(capi.sqlite3_value_text(value), "iu");
    patterns.set(++lastKey, pattern);
    capi.sqlite3_set_auxdata(context, 0, lastKey, forget);
    return pattern;
  }

  return wasm.installFunction("v(pip)", (context: WasmPointer, _count: number, values: WasmPointer) => {
    try {
      const pattern = readPattern(context, wasm.peekPtr(values));
      const text: string | null = capi.sqlite3_value_text(wasm.peekPtr(values + 4));
      capi.sqlite3_result_int(context, text !== null && pattern.test(text) ? 1 : 0);
    } catch (error) {
      capi.sqlite3_result_error(context, String(error), -1);
    }
  });
}
