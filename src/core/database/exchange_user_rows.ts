import type { Database, Statement } from "../../platform/database/database";
import { type ApplicationTable, applicationTables } from "./application_tables";

/** Whose the rows of each table are. A phone keeps its city and its reports, whoever uses it. */
const owners: Readonly<Record<ApplicationTable, "user" | "phone">> = {
  audio: "user",
  azan_reports: "phone",
  calendar_cities: "phone",
  narrations: "phone",
  notes: "user",
  scheduled_notifications: "phone",
  offlineLimitCampaign: "user",
  prayer_favorite: "user",
  prayer_recent_view: "user",
  favorite_sore: "user",
  favorite_section: "user",
  favorite_hezb: "user",
  favorite_page: "user",
  favorite_verse: "user",
  quran_sooreh_pages: "user",
  recitations_history: "user",
  recitations: "user",
  reminders: "user",
  history: "user",
};
const personalTables = (Object.keys(owners) as ApplicationTable[]).filter(
  (table) => owners[table] === "user",
);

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
  const values = applicationTables[table].map(keptValue);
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

/** The value that a row was laid aside with. Columns that are newer begin as in the rows that stayed. */
function keptValue(column: string): string {
  const [name] = column.split(" ");
  const [, start = "NULL"] = / DEFAULT (\S+)/.exec(column) ?? [];
  return `CASE WHEN json_type(content, '$.${name}') IS NULL THEN ${start} ELSE content ->> '${name}' END`;
}
