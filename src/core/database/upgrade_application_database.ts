import type { Database, Statement } from "../../platform/database/database";
import { type ApplicationTable, applicationTables } from "./application_tables";

const applicationDatabaseVersion = 28;

/** Tehran, until the user picks a city. */
const defaultCityId = 280;

/** Columns that files of earlier versions may lack. */
const laterColumns: ReadonlyArray<readonly [ApplicationTable, string]> = [
  ["narrations", "enNarration"],
  ["narrations", "arNarration"],
  ["narrations", "urNarration"],
  ["prayer_favorite", "deleted_at"],
];

/** Makes the tables of a new file and brings those of an older one up to date, all or nothing. */
export async function upgradeApplicationDatabase(database: Database): Promise<void> {
  const [row] = await database.query<{ user_version: number }>("PRAGMA user_version");
  const version = row!.user_version;
  if (version === applicationDatabaseVersion) return;
  const changes = version < applicationDatabaseVersion ? await findChanges(database) : [];
  await database.transaction([...changes, { sql: `PRAGMA user_version = ${applicationDatabaseVersion}` }]);
}

async function findChanges(database: Database): Promise<Statement[]> {
  const existing = await database.query<{ name: string; columns: string }>(
    `SELECT name, (SELECT json_group_array(name) FROM pragma_table_info(tables.name)) AS columns
     FROM sqlite_schema AS tables WHERE type = 'table'`,
  );
  const columnsOf = new Map(existing.map(({ name, columns }) => [name, JSON.parse(columns) as string[]]));
  const missing = laterColumns.filter(([table, column]) => columnsOf.get(table)?.includes(column) === false);
  const creations = Object.entries(applicationTables).map(
    ([table, columns]) => `CREATE TABLE IF NOT EXISTS ${table} (${columns.join(", ")})`,
  );
  const additions = missing.map(([table, column]) => {
    const declaration = applicationTables[table].find((text) => text.startsWith(`${column} `));
    return `ALTER TABLE ${table} ADD COLUMN ${declaration}`;
  });
  return [
    // The reports of earlier versions have other columns and are of no use later.
    { sql: "DROP TABLE IF EXISTS azan_reports" },
    ...[...creations, ...additions].map((sql) => ({ sql })),
    {
      sql: `INSERT INTO calendar_cities (cityId, isSelected)
            SELECT ?, 1 WHERE NOT EXISTS (SELECT 1 FROM calendar_cities)`,
      values: [defaultCityId],
    },
  ];
}
