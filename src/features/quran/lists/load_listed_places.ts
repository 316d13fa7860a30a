import { assetDatabases } from "../../../core/database/asset_databases";
import { openPrebuiltDatabase } from "../../../core/database/open_databases";
import type { ListedPlace, ListedSura } from "../records/listed_place";

/** All suras, juz and hezb, each in its order. */
export interface QuranIndex {
  readonly sura: readonly ListedSura[];
  readonly juz: readonly ListedPlace[];
  readonly hezb: readonly ListedPlace[];
}

export async function loadQuranIndex(): Promise<QuranIndex> {
  const [sura, juz, hezb] = await Promise.all([
    loadSuras(),
    query<ListedPlace>(
      "SELECT 'juz' AS kind, number, '' AS name, soreCount AS count FROM section ORDER BY number",
    ),
    query<ListedPlace>(
      "SELECT 'hezb' AS kind, number, '' AS name, soreCount AS count FROM hezb ORDER BY number",
    ),
  ]);
  return { sura, juz, hezb };
}

export async function loadSuras(): Promise<ListedSura[]> {
  const rows = await query<ListedSura & { sections: string }>(
    `SELECT 'sura' AS kind, id AS number, name, ifnull(names, '') AS otherNames, verseCount AS count, description,
       sections
     FROM sore ORDER BY id`,
  );
  return rows.map(({ sections, ...sura }) => ({ ...sura, juz: JSON.parse(sections) }));
}

export const loadPages = (): Promise<ListedPlace[]> =>
  query(
    `SELECT 'page' AS kind, number, name, page.verseCount AS count
     FROM page JOIN sore ON sore.id = lastSore_id ORDER BY number`,
  );

async function query<Row>(sql: string): Promise<Row[]> {
  const database = await openPrebuiltDatabase(assetDatabases.quran);
  return database.query<Row>(sql);
}
