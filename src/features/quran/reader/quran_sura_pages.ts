import { openApplicationDatabase } from "../../../core/database/open_databases";

/** The page last shown in a sura. */
export async function findRememberedPageOfSura(sura: number): Promise<number | undefined> {
  const database = await openApplicationDatabase();
  const [row] = await database.query<{ page: number }>(
    "SELECT page_id AS page FROM quran_sooreh_pages WHERE sooreh_id = ?",
    [sura],
  );
  return row?.page;
}

export async function rememberPageOfSura(sura: number, page: number): Promise<void> {
  const database = await openApplicationDatabase();
  await database.execute("INSERT OR REPLACE INTO quran_sooreh_pages (sooreh_id, page_id) VALUES (?, ?)", [
    sura,
    page,
  ]);
}
