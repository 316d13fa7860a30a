import type { Statement } from "../../platform/database/database";
import type { SyncRun } from "./entity_sync_handler";

/**
 * Rows that the user changed while a run was under way are older than its end, so that the next run would not send
 * them. These statements give them a later time.
 */
export function laterChanges(
  table: "notes" | "reminders",
  { startedAt }: SyncRun,
  endedAt: number,
): Statement[] {
  const values = [endedAt + 1, startedAt];
  return [
    { sql: `UPDATE ${table} SET createdAt = ? WHERE createdAt > ? AND idInServer IS NULL`, values },
    { sql: `UPDATE ${table} SET updatedAt = ? WHERE updatedAt > ?`, values },
    { sql: `UPDATE ${table} SET deletedAt = ? WHERE deletedAt > ?`, values },
  ];
}
