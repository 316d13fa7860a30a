import { assetDatabases } from "../../../core/database/asset_databases";
import { openPrebuiltDatabase } from "../../../core/database/open_databases";
import { toLatinDigits } from "../../../l10n/digits";
import { namesSura } from "../../../l10n/quran_words";
import type { FoundVerse } from "../records/found_verse";

export interface ImamVerse extends FoundVerse {
  readonly juz: number;
  readonly hezb: number;
  readonly otherSuraNames: string | null;
  /** What it has to do with the Imam, where that is told. */
  readonly mahdaviDescription: string;
}

/** The verses that Shia tradition relates to the awaited Imam. */
export async function loadImamVerses(): Promise<ImamVerse[]> {
  const database = await openPrebuiltDatabase(assetDatabases.quran);
  return database.query<ImamVerse>(
    `SELECT verse.id, sore_id AS sura, name AS suraName, names AS otherSuraNames, weight AS number, section_id AS juz, hezb,
       trim(ifnull(mahdaviDescription, '')) AS mahdaviDescription
     FROM verse JOIN sore ON sore.id = sore_id WHERE isMahdavi = 1 AND weight > 0 ORDER BY verse.id`,
  );
}

/** By the digits of the verse's number or by the name of its sura. */
export function findImamVerses(verses: readonly ImamVerse[], wanted: string): readonly ImamVerse[] {
  const digits = toLatinDigits(wanted.trim());
  if (/^\d+$/.test(digits)) return verses.filter(({ number }) => String(number).includes(digits));
  const isMeant = namesSura(wanted);
  return verses.filter(({ suraName, otherSuraNames }) => isMeant(suraName, otherSuraNames));
}
