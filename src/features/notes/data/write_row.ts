import { openApplicationDatabase } from "../../../core/database/open_databases";
import type { SqlValue } from "../../../platform/database/database";

type Table = "notes" | "reminders";

interface RowName {
  readonly id?: number;
  readonly createdAt?: number;
}

/** Whether the row has been written at that time or later, also if it was deleted then. */
export async function isRowWritten(table: Table, name: RowName, since: number): Promise<boolean> {
  const database = await openApplicationDatabase();
  const row = `SELECT 1 FROM ${table} WHERE (id = ? OR createdAt = ?) AND updatedAt >= ?`;
  return (await database.query(row, [name.id ?? null, name.createdAt ?? null, since])).length > 0;
}

/**
 * Writes what the user has entered into the row with the id, or else into the one that was made under the name `createdAt`,
 * so that a write that comes twice makes one row. Where there is neither it makes one, which has the id if that is free
 * again: another phone has deleted the row while it was open here. Gives the row's id. `changes` is SQL for what
 * else a change sets.
 */
export async function writeRow(
  table: Table,
  entries: Readonly<Record<string, SqlValue>>,
  { id, createdAt }: RowName,
  ...changes: readonly string[]
): Promise<number> {
  const database = await openApplicationDatabase();
  const names = Object.keys(entries);
  const marks = names.map((_, place) => `?${place + 4}`);
  const row = `SELECT id FROM ${table} WHERE deletedAt IS NULL AND (id = ?1 OR createdAt = ?2) ORDER BY id LIMIT 1`;
  const name = [id ?? null, createdAt ?? null];
  const values = [...name, Date.now(), ...Object.values(entries)];
  const written = `(${names}, localChanges) = (${marks}, coalesce(localChanges, 0) + 1)`;
  const update = `UPDATE ${table} SET ${[written, ...changes]} WHERE id = (${row})`;
  const freeId = `SELECT ?1 WHERE NOT EXISTS (SELECT 1 FROM ${table} WHERE id = ?1)`;
  const insert = `INSERT INTO ${table} (id, ${names}, localChanges, createdAt)
                  SELECT (${freeId}), ${marks}, 1, coalesce(?2, ?3) WHERE NOT EXISTS (${row})`;
  const [, inserted] = await database.transaction([update, insert].map((sql) => ({ sql, values })));
  if (inserted!.changes > 0) return inserted!.lastInsertId;
  return (await database.query<{ id: number }>(row, name))[0]!.id;
}
