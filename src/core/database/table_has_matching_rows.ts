import type { Database, SqlValue } from "../../platform/database/database";

const plainName = /^\w+$/;

/** Whether a table has a row, or one whose columns hold all the given values. */
export async function tableHasMatchingRows(
  database: Database,
  table: string,
  match: Readonly<Record<string, SqlValue>> = {},
): Promise<boolean> {
  const columns = Object.keys(match);
  const strange = [table, ...columns].find((name) => !plainName.test(name));
  if (strange !== undefined) throw new Error(`Not the name of a table or column: ${strange}`);
  const condition = columns.map((column) => ` AND ${column} = ?`).join("");
  const sql = `SELECT EXISTS (SELECT 1 FROM ${table} WHERE 1${condition}) AS found`;
  const [row] = await database.query<{ found: number }>(sql, Object.values(match));
  return row!.found === 1;
}
