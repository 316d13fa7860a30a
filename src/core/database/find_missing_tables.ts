import type { Database, Statement } from "../../platform/database/database";

/** By name, the columns with what SQLite is told about each. */
export type Tables = Readonly<Record<string, readonly string[]>>;

/** What a stored file needs to have all these tables and columns. Its rows stay but for those of `outdated` tables. */
export async function findMissingTables(
  database: Database,
  tables: Tables,
  outdated: readonly string[] = [],
): Promise<Statement[]> {
  const existing = await database.query<{ name: string; columns: string }>(
    `SELECT name, (SELECT json_group_array(name) FROM pragma_table_info(tables.name)) AS columns
     FROM sqlite_schema AS tables WHERE type = 'table'`,
  );
  const columnsOf = new Map(existing.map(({ name, columns }) => [name, JSON.parse(columns) as string[]]));
  for (const table of outdated) columnsOf.delete(table);
  const additions = Object.entries(tables).flatMap(([table, columns]) => {
    const known = columnsOf.get(table);
    if (!known) return `CREATE TABLE ${table} (${columns.join(", ")})`;
    return columns
      .filter((column) => !known.includes(column.split(" ")[0]!))
      .map((column) => `ALTER TABLE ${table} ADD COLUMN ${column}`);
  });
  return [...outdated.map((table) => `DROP TABLE IF EXISTS ${table}`), ...additions].map((sql) => ({ sql }));
}
