import type { SqlValue, Statement } from "../../platform/database/database";
import { ApiClient } from "../api/api_client";
import { buildApiUrl } from "../api/api_url";
import { JsonRecord } from "../api/json_record";
import { readAnswerItem } from "../api/read_answer";
import { upsertRows } from "../database/insert_rows";
import { openPrebuiltDatabase } from "../database/open_databases";
import type { PrebuiltDatabase } from "../database/prebuilt_database";
import { serviceRegistry } from "../registry/service_registry";
import { SettingsStore } from "../settings/settings_store";
import { Notifier } from "../state/notifier";
import { DataSyncManager } from "./data_sync_manager";
import type { EntitySyncHandler, SyncRun } from "./entity_sync_handler";
import { writeLocalTime } from "./server_time";
import { SyncBookkeeping, startOfNews } from "./sync_bookkeeping";
import type { SyncHandlerName } from "./sync_handler_names";

/** A table that the service keeps up to date. */
interface SyncedTable {
  readonly name: string;
  /** "id" is the first. */
  readonly columns: readonly string[];
  /** The members of the answer with the objects that were made or changed. */
  readonly changed: readonly string[];
  /** The member with those that are gone. */
  readonly deleted?: string;
  /** The values of the columns, or nothing where the object has none for this table. */
  readonly readRow: (item: JsonRecord) => readonly SqlValue[] | undefined;
}

interface RowSyncOptions {
  readonly name: SyncHandlerName;
  readonly kind: string;
  readonly path: string;
  readonly database: PrebuiltDatabase;
  readonly tables: readonly SyncedTable[];
}

/** What a row must be like, with the value for the question mark where there is one. */
export type RowCondition = readonly [sql: string, value?: SqlValue];

/** How many rows make a page. */
const pageSize = 10;

/** More at once would keep readers of the tables waiting. */
const rowsAtOnce = 1000;

/** Brings the tables of a prepared database up to date with what has changed at the service since the last time. */
export class RowSync implements EntitySyncHandler {
  readonly name: SyncHandlerName;
  readonly kind: string;
  /** Goes up when a run has changed rows. */
  readonly changes = new Notifier(0);
  readonly #options: RowSyncOptions;
  #running: Promise<void> | undefined;

  constructor(options: RowSyncOptions) {
    this.name = options.name;
    this.kind = options.kind;
    this.#options = options;
  }

  needsSync = async (): Promise<boolean> => true;

  /** Runs now. It fails when the tables could not be brought up to date. */
  run(): Promise<void> {
    this.#running ??= this.#runOnce().finally(() => {
      this.#running = undefined;
    });
    return this.#running;
  }

  /** What lies on the phone. */
  async query(sql: string, values: readonly SqlValue[] = []): Promise<JsonRecord[]> {
    const database = await openPrebuiltDatabase(this.#options.database);
    return (await database.query(sql, values)).map((row) => new JsonRecord(row));
  }

  /** Not on a new phone: the first run may take minutes, and one that was cut short has left only some rows. */
  async isFilled(): Promise<boolean> {
    // A new file, which is empty, is to be filled anew.
    await openPrebuiltDatabase(this.#options.database);
    return new SyncBookkeeping(serviceRegistry.get(SettingsStore)).hasSynced(this.name);
  }

  /** For what can do nothing without all rows: waits for a run as long as none has brought them. */
  async fill(): Promise<void> {
    if (!(await this.isFilled())) await this.run();
  }

  /**
   * The next rows of a table after one of them, from the newest on; the first ones after 0. `select` may take in other
   * tables.
   */
  async listNewest(
    table: string,
    select: string,
    after: number,
    conditions: readonly RowCondition[],
  ): Promise<JsonRecord[]> {
    await this.fill();
    const id = `${table}.id`;
    const all = after ? [...conditions, [`${id} < ?`, after] as const] : conditions;
    const where = all.length > 0 ? `WHERE ${all.map(([sql]) => sql).join(" AND ")}` : "";
    return this.query(
      `${select} ${where} ORDER BY ${id} DESC LIMIT ${pageSize}`,
      all.flatMap(([, value]) => value ?? []),
    );
  }

  async sync({ since }: SyncRun): Promise<void> {
    if (await this.#write(await this.#fetch(since))) this.changes.value += 1;
  }

  async #runOnce(): Promise<void> {
    const failure = await serviceRegistry.get(DataSyncManager).runEntitySyncJob(this);
    if (failure !== undefined) throw failure;
  }

  async #fetch(since: number): Promise<JsonRecord> {
    // The time has no zone.
    const modifiedAt = writeLocalTime(startOfNews(since));
    const url = buildApiUrl(this.#options.path, { lang: true });
    // The first time, it is all that the service has.
    const options = { query: { modifiedAt }, mayBeLong: true };
    const { json } = await serviceRegistry.get(ApiClient).getApiRequest(url, options);
    return readAnswerItem(json, (data) => data);
  }

  /** Everything is read before the first row is written. Answers whether anything is different now. */
  async #write(answer: JsonRecord): Promise<boolean> {
    const statements = this.#options.tables.flatMap((table) => writeTable(table, answer));
    const database = await openPrebuiltDatabase(this.#options.database);
    let changes = 0;
    for (let start = 0; start < statements.length; start += rowsAtOnce) {
      const done = await database.transaction(statements.slice(start, start + rowsAtOnce));
      changes += done.reduce((sum, statement) => sum + statement.changes, 0);
    }
    return changes > 0;
  }
}

export function readRowId(item: JsonRecord): number {
  const id = item.integer("id");
  if (id === undefined) throw new Error("A row of the answer has no id");
  return id;
}

function writeTable(
  { name, columns, changed, deleted, readRow }: SyncedTable,
  answer: JsonRecord,
): Statement[] {
  const rows = changed.flatMap((key) => answer.records(key, readRow));
  const gone = deleted === undefined ? [] : answer.records(deleted, (item) => item.integer("id"));
  return [
    ...upsertRows(name, columns, rows),
    ...gone.map((id) => ({ sql: `DELETE FROM ${name} WHERE id = ?`, values: [id] })),
  ];
}
