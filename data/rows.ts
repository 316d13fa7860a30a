import type { SqlValue, Statement } from "../src/platform/database/database";

/** One insertion for each row, whose values stand in the order of the columns. */
export function insertRows(
  table: string,
  columns: readonly string[],
  rows: readonly (readonly SqlValue[])[],
): Statement[] {
  const marks = columns.map(() => "?").join(", ");
  const sql = `INSERT INTO ${table} (${columns.join(", ")}) VALUES (${marks})`;
  return rows.map((values) => ({ sql, values }));
}

export const createTables = (tables: Readonly<Record<string, string>>): Statement[] =>
  Object.entries(tables).map(([table, columns]) => ({ sql: `CREATE TABLE ${table} (${columns})` }));
