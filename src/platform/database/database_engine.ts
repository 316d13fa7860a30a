import type { Executed, Row, SqlValue, Statement } from "./database";

/** `create` makes a missing file; `write` and `read` fail without one. */
export type OpenMode = "create" | "write" | "read";

/** What there is to know of a database before it is stored. */
export interface Inspected {
  readonly tables: readonly string[];
  readonly isDamaged: boolean;
}

/** Runs SQL on the files of the one databases folder, each named without a path. Calls run in their order. */
export interface DatabaseEngine {
  query(file: string, mode: OpenMode, sql: string, values: readonly SqlValue[]): Promise<Row[]>;
  /** Runs several statements as one transaction. */
  run(file: string, mode: OpenMode, statements: readonly Statement[]): Promise<Executed[]>;
  close(file: string): Promise<void>;

  listFiles(): Promise<string[]>;
  readFile(file: string): Promise<Blob>;
  /** Looks into a whole database without storing it. Fails when it is none. */
  inspect(content: Blob): Promise<Inspected>;
  /** Stores a whole database under a name that is free. Cut short, it leaves nothing under that name. */
  addFile(file: string, content: Blob): Promise<void>;
  /** Closes the database and removes its file, if there is one. */
  removeFile(file: string): Promise<void>;
  /** False when the browser offers no storage for files: all is lost when the window closes. */
  isPersistent(): Promise<boolean>;
}

export type EngineMethod = keyof DatabaseEngine;
export type CallEngine = (method: EngineMethod, values: readonly unknown[]) => Promise<unknown>;

const methods: Record<EngineMethod, true> = {
  query: true,
  run: true,
  close: true,
  listFiles: true,
  readFile: true,
  inspect: true,
  addFile: true,
  removeFile: true,
  isPersistent: true,
};

/** An engine that lies elsewhere and is reached through calls. */
export function remoteEngine(call: CallEngine): DatabaseEngine {
  const forward = (method: string) => [
    method,
    (...values: unknown[]) => call(method as EngineMethod, values),
  ];
  return Object.fromEntries(Object.keys(methods).map(forward));
}

export function callEngine(engine: DatabaseEngine, method: EngineMethod, values: readonly unknown[]) {
  return (engine[method] as (...values: readonly unknown[]) => Promise<unknown>)(...values);
}
