import type { Sqlite3Static, Database as SqliteDatabase } from "@sqlite.org/sqlite-wasm";
import type { SqliteStorage } from "./sqlite_storage";

/** Databases that end with the process. Their connections stay open, for they are the data. */
export class MemoryStorage implements SqliteStorage {
  readonly isPersistent = false;
  readonly #sqlite: Sqlite3Static;
  readonly #databases = new Map<string, SqliteDatabase>();

  constructor(sqlite: Sqlite3Static) {
    this.#sqlite = sqlite;
  }

  names(): string[] {
    return [...this.#databases.keys()];
  }

  connect(name: string, isReadOnly: boolean): SqliteDatabase {
    const database = this.#databases.get(name) ?? new this.#sqlite.oo1.DB(":memory:");
    database.exec(`PRAGMA query_only = ${isReadOnly}`);
    this.#databases.set(name, database);
    return database;
  }

  disconnect(): void {}

  async add(name: string, content: Blob): Promise<void> {
    const { capi, wasm, oo1 } = this.#sqlite;
    const bytes = new Uint8Array(await content.arrayBuffer());
    // A header that asks for a journal of its own cannot be read from memory.
    bytes.set([1, 1], 18);
    const database = new oo1.DB(":memory:");
    try {
      const place = wasm.allocFromTypedArray(bytes);
      const flags = capi.SQLITE_DESERIALIZE_FREEONCLOSE | capi.SQLITE_DESERIALIZE_RESIZEABLE;
      const { length } = bytes;
      database.checkRc(capi.sqlite3_deserialize(database.pointer!, "main", place, length, length, flags));
      database.selectValue("SELECT count(*) FROM sqlite_schema");
    } catch (error) {
      database.close();
      throw error;
    }
    this.#databases.set(name, database);
  }

  remove(name: string): void {
    this.#databases.get(name)?.close();
    this.#databases.delete(name);
  }

  lacksRoom = async (): Promise<boolean> => false;
}
