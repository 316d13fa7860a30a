import type { Database } from "../../platform/database/database";

const currentVersion = 2;

const creations = [
  `CREATE TABLE download (
    id INTEGER PRIMARY KEY AUTOINCREMENT,
    taskId TEXT,
    label TEXT,
    link TEXT NOT NULL,
    filePath TEXT NOT NULL,
    progress REAL NOT NULL DEFAULT 0,
    saveGallery INTEGER NOT NULL DEFAULT 0,
    status INTEGER NOT NULL DEFAULT 0,
    totalBytes INTEGER,
    hidden INTEGER NOT NULL DEFAULT 0,
    tag TEXT,
    hashFile TEXT,
    config TEXT,
    updatedAt INTEGER,
    tempPath TEXT,
    createdAt INTEGER NOT NULL
  )`,
  "CREATE INDEX idx_download_createdAt ON download(createdAt DESC)",
  "CREATE INDEX idx_download_completed ON download(totalBytes)",
];

/** Whose download it is; what the app fetches for itself and what was fetched signed out is everybody's. */
const ownerColumn = "ALTER TABLE download ADD COLUMN user INTEGER";

/** Makes the table of the download manager. A file of a later app is left as it is. */
export async function upgradeDownloadDatabase(database: Database): Promise<void> {
  const [row] = await database.query<{ user_version: number }>("PRAGMA user_version");
  const version = row!.user_version;
  if (version > currentVersion) {
    throw new Error(`Database version ${version} is newer than app version ${currentVersion}.`);
  }
  if (version === currentVersion) return;
  const statements = [
    ...(version < 1 ? creations : []),
    ownerColumn,
    `PRAGMA user_version = ${currentVersion}`,
  ];
  await database.transaction(statements.map((sql) => ({ sql })));
}
