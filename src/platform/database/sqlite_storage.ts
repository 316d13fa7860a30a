import type { Database as SqliteDatabase } from "@sqlite.org/sqlite-wasm";

/** Where the engine keeps its files, with at most one connection to each. */
export interface SqliteStorage {
  readonly isPersistent: boolean;
  names(): string[];
  /** The file's connection, opened when there is none. Makes the file when it is missing. */
  connect(name: string, isReadOnly: boolean): SqliteDatabase | Promise<SqliteDatabase>;
  disconnect(name: string): void;
  /** The file gets its name after its last byte. */
  add(name: string, content: Blob): Promise<void>;
  remove(name: string): void;
  /** Whether something failed because the device is full. */
  lacksRoom(failure: Error): Promise<boolean>;
}
