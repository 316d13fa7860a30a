import type { PreparedStatement, Sqlite3Static, Database as SqliteDatabase } from "@sqlite.org/sqlite-wasm";
import {
  DatabaseError,
  deviceIsFull,
  type Executed,
  type Row,
  type SqlValue,
  type Statement,
} from "./database";
import type { DatabaseEngine, Inspected, OpenMode } from "./database_engine";
import { MemoryStorage } from "./memory_storage";
import type { SqliteStorage } from "./sqlite_storage";

/** SQLite itself. It runs in the worker of the window that owns the files, and in tests. */
export class SqliteEngine implements DatabaseEngine {
  readonly #sqlite: Sqlite3Static;
  readonly #storage: SqliteStorage;
  #last: Promise<unknown> = Promise.resolve();

  constructor(sqlite: Sqlite3Static, storage: SqliteStorage) {
    this.#sqlite = sqlite;
    this.#storage = storage;
  }

  query(file: string, mode: OpenMode, sql: string, values: readonly SqlValue[]): Promise<Row[]> {
    return this.#inOrder(async () => (await this.#connect(file, mode)).selectObjects(sql, values) as Row[]);
  }

  run(file: string, mode: OpenMode, statements: readonly Statement[]): Promise<Executed[]> {
    return this.#inOrder(async () => {
      const database = await this.#connect(file, mode);
      if (statements.length < 2) return this.#execute(database, statements);
      database.exec("BEGIN IMMEDIATE");
      try {
        const results = this.#execute(database, statements);
        database.exec("COMMIT");
        return results;
      } catch (error) {
        if (!this.#sqlite.capi.sqlite3_get_autocommit(database)) database.exec("ROLLBACK");
        throw error;
      }
    });
  }

  close(file: string): Promise<void> {
    return this.#inOrder(() => this.#storage.disconnect(file));
  }

  listFiles(): Promise<string[]> {
    return this.#inOrder(() => this.#storage.names());
  }

  readFile(file: string): Promise<Blob> {
    return this.#inOrder(async () => {
      const database = await this.#connect(file, "write");
      return new Blob([this.#sqlite.capi.sqlite3_js_db_export(database) as Uint8Array<ArrayBuffer>]);
    });
  }

  /** In memory, where all pages can be read in no time: a browser's private files take long over each. */
  inspect(content: Blob): Promise<Inspected> {
    return this.#inOrder(async () => {
      const storage = new MemoryStorage(this.#sqlite);
      await storage.add("inspected", content);
      try {
        const database = storage.connect("inspected", true);
        const tables = database.selectValues(
          "SELECT name FROM sqlite_schema WHERE type = 'table'",
        ) as string[];
        return { tables, isDamaged: database.selectValue("PRAGMA quick_check(1)") !== "ok" };
      } finally {
        storage.remove("inspected");
      }
    });
  }

  addFile(file: string, content: Blob): Promise<void> {
    return this.#inOrder(() => {
      if (this.#storage.names().includes(file)) throw new DatabaseError(`database exists already: ${file}`);
      return this.#storage.add(file, content);
    });
  }

  removeFile(file: string): Promise<void> {
    return this.#inOrder(() => this.#storage.remove(file));
  }

  async isPersistent(): Promise<boolean> {
    return this.#storage.isPersistent;
  }

  async #connect(file: string, mode: OpenMode): Promise<SqliteDatabase> {
    if (mode !== "create" && !this.#storage.names().includes(file)) {
      throw new DatabaseError(`no such database: ${file}`);
    }
    return this.#storage.connect(file, mode === "read");
  }

  #execute(database: SqliteDatabase, statements: readonly Statement[]): Executed[] {
    const prepared = new Map<string, PreparedStatement>();
    try {
      return statements.map(({ sql, values = [] }) => {
        const statement = prepared.get(sql) ?? database.prepare(sql);
        prepared.set(sql, statement);
        statement.clearBindings();
        if (values.length > 0) statement.bind(values);
        statement.stepReset();
        const lastInsertId = Number(this.#sqlite.capi.sqlite3_last_insert_rowid(database));
        return { changes: Number(database.changes()), lastInsertId };
      });
    } finally {
      for (const statement of prepared.values()) statement.finalize();
    }
  }

  /** One call after the other, also where one waits for the storage. */
  #inOrder<T>(work: () => T | Promise<T>): Promise<T> {
    const result = this.#last.then(work, work);
    this.#last = result;
    return result.catch(async (error) => {
      if (error instanceof DatabaseError) throw error;
      const message = (await this.#storage.lacksRoom(error)) ? deviceIsFull : error.message;
      throw new DatabaseError(message, { cause: error });
    });
  }
}
