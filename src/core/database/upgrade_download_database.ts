import type { Database } from "../../platform/database/database";
import { findMissingTables } from "./find_missing_tables";

const currentVersion = 2;

const tables = {
  download: [
    "id INTEGER PRIMARY KEY AUTOINCREMENT",
    "taskId TEXT",
    "label TEXT",
    "link TEXT NOT NULL",
    "filePath TEXT NOT NULL",
    "progress REAL NOT NULL DEFAULT 0",
    "saveGallery INTEGER NOT NULL DEFAULT 0",
    "status INTEGER NOT NULL DEFAULT 0",
    "totalBytes INTEGER",
    "hidden INTEGER NOT NULL DEFAULT 0",
    "tag TEXT",
    "hashFile TEXT",
    "config TEXT",
    "updatedAt INTEGER",
    "tempPath TEXT",
    "createdAt INTEGER NOT NULL",
    // Whose download it is; what the app fetches for itself and what was fetched signed out is everybody's.
    "user INTEGER",
  ],
};

const indexes = [
  "CREATE INDEX IF NOT EXISTS idx_download_createdAt ON download(createdAt DESC)",
  "CREATE INDEX IF NOT EXISTS idx_download_completed ON download(totalBytes)",
];

/**
 * Makes the table of the download manager and adds to a stored one what it lacks. A file of a later version, which
 * only a change that this app can't live with would have, is left as it is.
 */
export async function upgradeDownloadDatabase(database: Database): Promise<void> {
  const [row] = await database.query<{ user_version: number }>("PRAGMA user_version");
  const version = row!.user_version;
  if (version > currentVersion) {
    throw new Error(`Database version ${version} is newer than app version ${currentVersion}.`);
  }
  const missing = await findMissingTables(database, tables);
  if (version === currentVersion && missing.length === 0) return;
  await database.transaction([
    ...missing,
    ...[...indexes, `PRAGMA user_version = ${currentVersion}`].map((sql) => ({ sql })),
  ]);
}
