import { assetDatabases } from "../src/core/database/asset_databases";
import type { Statement } from "../src/platform/database/database";
import { openMemoryEngine } from "../src/platform/database/open_memory_engine";
import { buildCalendar } from "./calendar";
import { buildDictionary } from "./dictionary";
import { buildDoubt } from "./doubt";
import { buildIdea } from "./idea";
import { buildQuran } from "./quran";
import { buildQuranExegesis } from "./quran_exegesis";

export type AssetDatabaseKey = keyof typeof assetDatabases;

const contents: Readonly<Record<AssetDatabaseKey, (ownerRows?: Statement[]) => Statement[]>> = {
  calendar: buildCalendar,
  idea: buildIdea,
  doubt: buildDoubt,
  dictionary: buildDictionary,
  quran: buildQuran,
  quranExegesis: buildQuranExegesis,
};

/** The whole file of a prepared database, with samples unless the owner's rows come. The same rows make the same file. */
export async function buildDatabase(key: AssetDatabaseKey, ownerRows?: Statement[]): Promise<Blob> {
  const { name } = assetDatabases[key];
  const engine = await openMemoryEngine();
  await engine.run(name, "create", contents[key](ownerRows));
  return engine.readFile(name);
}

/** The same database with the number by which the app knows it, SQLite's `user_version`. */
export function withVersion(content: Blob, version: number): Blob {
  const number = new DataView(new ArrayBuffer(4));
  number.setUint32(0, version);
  return new Blob([content.slice(0, 60), number, content.slice(64)]);
}
