import type { SqlValue, Statement } from "../../platform/database/database";

/** One insertion for each row, whose values stand in the order of the columns. */
export function insertRows(
  table: string,
  columns: readonly string[],
  rows: readonly (readonly SqlValue[])[],
): Statement[] {
  const marks = columns.map(() => "?").join(", ");
  const sql = `INSERT INTO ${table} (${columns.map((column) => `"${column}"`).join(", ")}) VALUES (${marks})`;
  return rows.map((values) => ({ sql, values }));
}

/** For one transaction: these rows take the place of all that the table holds. */
export const replaceRows = (...values: Parameters<typeof insertRows>): Statement[] => [
  { sql: `DELETE FROM ${values[0]}` },
  ...insertRows(...values),
];
