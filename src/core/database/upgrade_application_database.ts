import type { Database } from "../../platform/database/database";
import { applicationTables } from "./application_tables";
import { findMissingTables } from "./find_missing_tables";

/** Files before it hold reports of the azan with other columns, which are of no use later. */
const version = 28;

/** Tehran, until the user picks a city. */
const defaultCityId = 280;

const addDefaultCity = {
  sql: `INSERT INTO calendar_cities (cityId, isSelected)
        SELECT ?, 1 WHERE NOT EXISTS (SELECT 1 FROM calendar_cities)`,
  values: [defaultCityId],
};

/** Makes the tables of a new file and adds to a stored one what it lacks, all or nothing. */
export async function upgradeApplicationDatabase(database: Database): Promise<void> {
  const [row] = await database.query<{ user_version: number }>("PRAGMA user_version");
  const isOld = row!.user_version < version;
  const missing = await findMissingTables(database, applicationTables, isOld ? ["azan_reports"] : []);
  if (row!.user_version === version && missing.length === 0) return;
  await database.transaction([
    ...missing,
    ...(isOld ? [addDefaultCity] : []),
    { sql: `PRAGMA user_version = ${version}` },
  ]);
}
