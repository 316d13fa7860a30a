import type { JsonRecord } from "../../../core/api/json_record";
import type { EntitySyncHandler, SyncRun } from "../../../core/sync/entity_sync_handler";
import type { Row, SqlValue, Statement } from "../../../platform/database/database";

/** What statements about an item of the service are made of. */
export interface ItemSql {
  /** Those of `read`, and the marks that stand for the item's values. */
  readonly columns: readonly string[];
  readonly marks: readonly string[];
  /** In the SQL ?1 is the item's number there. Each plain ? after the marks takes one of the values `more`. */
  readonly bind: (sql: string, ...more: SqlValue[]) => Statement;
}

/** A table that the service keeps a copy of, and the words in which the two speak of it. */
export interface SyncedTable {
  readonly table: "notes" | "reminders";
  readonly feature: "note" | "reminder";
  readonly name: EntitySyncHandler["name"];
  readonly path: string;
  readonly requestKeys: Readonly<Record<"created" | "edited" | "deleted", string>>;
  /** Under this the answer tells the numbers that new rows have got. */
  readonly createdKey: string;
  /** What is sent of a row, beside its number. */
  readonly write: (row: Row, isNew: boolean) => object;
  /** The columns that an item of the service sets; nothing for one that can't be read. */
  readonly read: (item: JsonRecord) => Readonly<Record<string, SqlValue>> | undefined;
  /** Columns that only a new row takes from the item. */
  readonly readNew: (item: JsonRecord) => Readonly<Record<string, SqlValue>>;
  /**
   * SQL for all that the service keeps of a row, as one value. It is given the columns of `read` or, for an item, the marks
   * that stand for them.
   */
  readonly contentOf: (...columns: readonly string[]) => string;
  /** Whether rows with the same content are one. Otherwise they must have been made at the same time for that. */
  readonly mergesEqual: boolean;
  /** SQL that keeps in mind what is about to be sent, for the case that no answer comes. */
  readonly beforeSending?: string;
  /** The rows that the user is writing in. They take nothing over until he has saved them or thrown that away. */
  readonly listOpen?: () => readonly number[];
  /** Keeps what another phone has written into a row that was changed or deleted here. */
  readonly keepOther?: (item: JsonRecord, run: SyncRun, sql: ItemSql) => readonly Statement[];
  /** What the user sees and what rings. */
  readonly list: () => Promise<readonly { readonly id: number }[]>;
  /** Called for each of these that was changed, added or has gone. */
  readonly reschedule: (id: number) => Promise<unknown>;
}
