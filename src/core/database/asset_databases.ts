import { type SyncHandlerName, syncHandlerNames } from "../sync/sync_handler_names";
import type { PrebuiltDatabase } from "./prebuilt_database";

export interface AssetDatabase extends PrebuiltDatabase {
  /** Changes with the content of the file, up or down: phones take the new one in the place of any other. */
  readonly version: number;
  /** The handlers that add to the shipped rows. When a new file takes their place, these fetch everything again. */
  readonly syncedBy: readonly SyncHandlerName[];
}

const { activities, cities, doubts, events, ideas } = syncHandlerNames;

interface PreparedFile {
  readonly version: number;
  readonly size: number;
}

declare const databaseFiles: Readonly<Record<string, PreparedFile>> | undefined;

/** By name. Only a build knows them; tests do without. */
export const preparedFiles = typeof databaseFiles === "undefined" ? {} : databaseFiles;

const database = (
  name: PrebuiltDatabase["name"],
  isReadOnly: boolean,
  syncedBy: readonly SyncHandlerName[] = [],
): AssetDatabase => ({ name, version: preparedFiles[name]?.version ?? 1, isReadOnly, syncedBy });

/** The prepared databases that ship with the app, built by `data/build.ts`. */
export const assetDatabases = {
  calendar: database("calendar.db", false, [cities, activities, events]),
  idea: database("idea.db", false, [ideas]),
  doubt: database("doubt.db", false, [doubts]),
  dictionary: database("dictionary.db", true),
  quran: database("quran.db", true),
  quranExegesis: database("quran_exegesis.db", true),
};
