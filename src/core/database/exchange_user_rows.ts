import type { Database, Statement } from "../../platform/database/database";
import { type ApplicationTable, applicationTables } from "./application_tables";

/** The tables that tell of a user. The others hold what belongs to the phone, such as its city. */
const personalTables = [
  "audio",
  "notes",
  "offlineLimitCampaign",
  "prayer_favorite",
  "prayer_recent_view",
  "favorite_sore",
  "favorite_section",
  "favorite_hezb",
  "favorite_page",
  "favorite_verse",
  "quran_sooreh_pages",
  "recitations_history",
  "recitations",
  "reminders",
  "history",
] as const satisfies readonly ApplicationTable[];

/** By table, the last row that belongs to the user; those after it were made by whoever had the phone since. */
export type LastRows = Readonly<Record<string, number>>;

/** Holds the rows of the phone's other users, each as JSON, and one row that names the user of the tables. */
const makeTable =
  "CREATE TABLE IF NOT EXISTS rows_of_others (user INTEGER NOT NULL, tableName TEXT NOT NULL, content TEXT NOT NULL)";
const userOfTables = "user of the tables";

export async function findLastRows(database: Database): Promise<LastRows> {
  const lastOf = personalTables.map((table) => `'${table}', (SELECT coalesce(max(rowid), 0) FROM ${table})`);
  const [row] = await database.query<{ last: string }>(`SELECT json_object(${lastOf}) AS last`);
  return JSON.parse(row!.last);
}

/**
 * Lays the rows of one user aside and brings back those of another, all or nothing. They keep their ids, by which
 * other things know them. A second run changes nothing.
 */
export async function exchangeUserRows(
  database: Database,
  owner: number,
  to: number,
  lastRows?: LastRows,
): Promise<void> {
  await database.execute(makeTable);
  const named = "SELECT user FROM rows_of_others WHERE tableName = ?";
  const from = (await database.query<{ user: number }>(named, [userOfTables]))[0]?.user ?? owner;
  if (from === to) return;
  await database.transaction([
    ...personalTables.flatMap((table) => exchangeTable(table, from, to, lastRows?.[table])),
    { sql: "DELETE FROM rows_of_others WHERE user = ? OR tableName = ?", values: [to, userOfTables] },
    { sql: "INSERT INTO rows_of_others VALUES (?, ?, '')", values: [to, userOfTables] },
  ]);
}

function exchangeTable(
  table: ApplicationTable,
  from: number,
  to: number,
  last = Number.MAX_SAFE_INTEGER,
): Statement[] {
  const columns = applicationTables[table].map((column) => column.split(" ")[0]!);
  const content = `json_object(${columns.map((column) => `'${column}', ${column}`)})`;
  const values = columns.map((column) => `content ->> '${column}'`);
  return [
    {
      sql: `INSERT INTO rows_of_others SELECT ?, ?, ${content} FROM ${table} WHERE rowid <= ?`,
      values: [from, table, last],
    },
    { sql: `DELETE FROM ${table} WHERE rowid <= ?`, values: [last] },
    {
      // What whoever had the phone meanwhile has made alike stays.
      sql: `INSERT OR IGNORE INTO ${table} (${columns}) SELECT ${values} FROM rows_of_others WHERE user = ? AND tableName = ?`,
      values: [to, table],
    },
  ];
}
