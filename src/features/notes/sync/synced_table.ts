import type { JsonRecord } from "../../../core/api/json_record";
import type { EntitySyncHandler } from "../../../core/sync/entity_sync_handler";
import type { Row, SqlValue } from "../../../platform/database/database";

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
  /** A row with the same values in these columns is the same note or reminder, sent by another way. */
  readonly alike: readonly string[];
  /** Called for each row that was changed or has gone. */
  readonly reschedule: (id: number) => Promise<unknown>;
}
