import type { Database, Executed, SqlValue, Statement } from "./database";
import type { DatabaseEngine, OpenMode } from "./database_engine";

/** A database in a file of the engine. The file is looked up for each statement, so that it may be replaced. */
export class EngineDatabase implements Database {
  readonly #engine: DatabaseEngine;
  readonly #findFile: () => string;
  readonly #mode: OpenMode;

  constructor(engine: DatabaseEngine, findFile: () => string, mode: OpenMode) {
    this.#engine = engine;
    this.#findFile = findFile;
    this.#mode = mode;
  }

  query<Result>(sql: string, values: readonly SqlValue[] = []): Promise<Result[]> {
    return this.#engine.query(this.#findFile(), this.#mode, sql, values) as Promise<Result[]>;
  }

  async execute(sql: string, values: readonly SqlValue[] = []): Promise<Executed> {
    const [executed] = await this.transaction([{ sql, values }]);
    return executed!;
  }

  transaction(statements: readonly Statement[]): Promise<Executed[]> {
    return this.#engine.run(this.#findFile(), this.#mode, statements);
  }

  close(): Promise<void> {
    return this.#engine.close(this.#findFile());
  }
}
