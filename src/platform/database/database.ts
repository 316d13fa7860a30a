export type SqlValue = string | number | boolean | null | Uint8Array;
export type Row = Record<string, string | number | null | Uint8Array>;

/** One SQL statement. Values are always bound to its question marks, never written into the text. */
export interface Statement {
  readonly sql: string;
  readonly values?: readonly SqlValue[];
}

export interface Executed {
  readonly changes: number;
  readonly lastInsertId: number;
}

/**
 * A database of the app. Handles are light: the file opens with the first statement, in whichever window owns
 * the files, and again after `close`.
 */
export interface Database {
  query<Result = Row>(sql: string, values?: readonly SqlValue[]): Promise<Result[]>;
  execute(sql: string, values?: readonly SqlValue[]): Promise<Executed>;
  /**
   * Runs all the statements or none, with nobody else's in between. What one inserted, the next finds under
   * `last_insert_rowid()`; what depends on a row is said in SQL, as in `INSERT ... SELECT ... WHERE NOT EXISTS`.
   */
  transaction(statements: readonly Statement[]): Promise<Executed[]>;
  close(): Promise<void>;
}

/** SQLite's words for a device without room. */
export const deviceIsFull = "database or disk is full";

/** Whether something failed for want of room. The browser says so by the error's name, the databases in SQLite's words. */
export const isForWantOfRoom = (error: unknown): boolean =>
  error instanceof Error && (error.name === "QuotaExceededError" || error.message.includes(deviceIsFull));

/** A statement or a database file that failed. The message holds SQLite's own words. */
export class DatabaseError extends Error {
  override readonly name = "DatabaseError";
}
