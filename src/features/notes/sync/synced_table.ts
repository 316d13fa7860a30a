import type { JsonRecord } from "../../../core/api/json_record";
import type { EntitySyncHandler } from "../../../core/sync/entity_sync_handler";
import type { Row } from "../../../platform/database/database";

/** A row, with the columns that only the sync needs. */
export interface SyncedRow extends Row {
  readonly id: number;
  /** Its number at the service, once the phone has heard of that. */
  readonly idInServer: number | null;
  /** How many changes of the user's the service has still to hear of. */
  readonly localChanges: number;
  readonly reminderTime: number | null;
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
  readonly read: (item: JsonRecord) => Row | undefined;
  /** Columns that only a new row takes from the item. */
  readonly readNew: (item: JsonRecord) => Row;
  /** All that the service keeps of a row, as one value. */
  readonly contentOf: (row: Row) => string;
  /** Whether rows with the same content are one. Otherwise they must have been made at the same time for that. */
  readonly mergesEqual: boolean;
  /**
   * SQL that keeps in mind what is about to be sent, for the case that no answer comes. With it, what two phones have written
   * into the same row both stays.
   */
  readonly beforeSending?: string;
  /** The rows that the user is writing in. They take nothing over until he has saved them or thrown that away. */
  readonly listOpen?: () => readonly number[];
  /** Called for each row that was changed, added or has gone. */
  readonly reschedule: (id: number) => Promise<unknown>;
}
