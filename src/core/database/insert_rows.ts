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

/** As `insertRows`, without the rows that the table refuses: it has their id already, or they lack a name it needs. */
export const insertFittingRows = (...values: Parameters<typeof insertRows>): Statement[] =>
  insertRows(...values).map(({ sql, values }) => ({
    sql: sql.replace("INSERT", "INSERT OR IGNORE"),
    values,
  }));

/** For one transaction: these rows take the place of all that the table holds. One bad row doesn't keep out the others. */
export const replaceRows = (...values: Parameters<typeof insertRows>): Statement[] => [
  { sql: `DELETE FROM ${values[0]}` },
  ...insertFittingRows(...values),
];

/**
 * One insertion for each row, or an update where the table has one with its id, the first of the columns. A row that
 * is there already counts as no change.
 */
export function upsertRows(
  table: string,
  columns: readonly string[],
  rows: readonly (readonly SqlValue[])[],
): Statement[] {
  const changing = columns.slice(1).map((column) => `"${column}"`);
  const updates = changing.map((column) => `${column} = excluded.${column}`).join(", ");
  const isOther = changing.map((column) => `${table}.${column} IS NOT excluded.${column}`).join(" OR ");
  const conflict = ` ON CONFLICT ("${columns[0]}") DO UPDATE SET ${updates} WHERE ${isOther}`;
  return insertRows(table, columns, rows).map(({ sql, values }) => ({ sql: sql + conflict, values }));
}
