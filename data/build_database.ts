import { type AssetDatabase, assetDatabases } from "../src/core/database/asset_databases";
import type { Statement } from "../src/platform/database/database";
import { openMemoryEngine } from "../src/platform/database/open_memory_engine";
import { buildCalendar } from "./calendar";
import { buildDictionary } from "./dictionary";
import { buildDoubt } from "./doubt";
import { buildIdea } from "./idea";
import { buildQuran } from "./quran";
import { buildQuranExegesis } from "./quran_exegesis";

export type AssetDatabaseKey = keyof typeof assetDatabases;

const contents: Readonly<Record<AssetDatabaseKey, () => Statement[]>> = {
  calendar: buildCalendar,
  idea: buildIdea,
  doubt: buildDoubt,
  dictionary: buildDictionary,
  quran: buildQuran,
  quranExegesis: buildQuranExegesis,
};

/** The whole file of a prepared database. */
export async function buildDatabase(key: AssetDatabaseKey): Promise<Blob> {
  const { name, version }: AssetDatabase = assetDatabases[key];
  const engine = await openMemoryEngine();
  await engine.run(name, "create", [...contents[key](), { sql: `PRAGMA user_version = ${version}` }]);
  return engine.readFile(name);
}
