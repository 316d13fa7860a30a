import { type SyncHandlerName, syncHandlerNames } from "../sync/sync_handler_names";
import type { PrebuiltDatabase } from "./prebuilt_database";

export interface AssetDatabase extends PrebuiltDatabase {
  readonly version: number;
  /** The handlers that add to the shipped rows. When a new file takes their place, these fetch everything again. */
  readonly syncedBy: readonly SyncHandlerName[];
}

const { activities, cities, doubts, events, ideas } = syncHandlerNames;

/**
 * The prepared databases that ship with the app, built by `data/build.ts`. Whoever changes the content of one raises
 * its version, else phones keep the old file.
 */
export const assetDatabases = {
  calendar: { name: "calendar.db", version: 13, isReadOnly: false, syncedBy: [cities, activities, events] },
  idea: { name: "idea.db", version: 6, isReadOnly: false, syncedBy: [ideas] },
  doubt: { name: "doubt.db", version: 5, isReadOnly: false, syncedBy: [doubts] },
  dictionary: { name: "dictionary.db", version: 6, isReadOnly: true, syncedBy: [] },
  quran: { name: "quran.db", version: 43, isReadOnly: true, syncedBy: [] },
  quranExegesis: { name: "quran_exegesis.db", version: 5, isReadOnly: true, syncedBy: [] },
} satisfies Record<string, AssetDatabase>;
