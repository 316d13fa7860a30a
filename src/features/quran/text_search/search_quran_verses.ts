import { assetDatabases } from "../../../core/database/asset_databases";
import { openPrebuiltDatabase } from "../../../core/database/open_databases";
import { searchedWords } from "../../../l10n/contains_text";
import type { FoundVerse } from "../records/found_verse";
import type { QuranLocationKind } from "../records/quran_location";

export type QuranSearchField = "verse" | "translate" | "tafsir";

export interface QuranSearch {
  /** What a verse holds: one of them, or with `needsAll` each. However they are typed. */
  readonly phrases: readonly string[];
  readonly needsAll?: boolean;
  readonly fields: readonly QuranSearchField[];
  /** The numbers of the places that are searched; none of a kind, or an empty list, for all of them. */
  readonly places?: Partial<Record<QuranLocationKind, readonly number[]>>;
}

export interface QuranVerseHit extends FoundVerse {
  readonly arabicText: string;
}

interface Condition {
  readonly sql: string;
  readonly values: readonly string[];
}

const placeColumns = { page: "page_id", sura: "sore_id", juz: "section_id", hezb: "hezb" } as const;

/** Finds verses by their text, their translation or their exegesis, in the order of the Quran. */
export async function searchQuranVerses({
  phrases,
  needsAll = false,
  fields,
  places = {},
}: QuranSearch): Promise<QuranVerseHit[]> {
  const conditions: Condition[] = [{ sql: "weight > 0", values: [] }];
  for (const [kind, column] of Object.entries(placeColumns) as [QuranLocationKind, string][]) {
    if (places[kind]?.length) conditions.push(isOneOf(column, places[kind]));
  }
  const found = await Promise.all(phrases.map((phrase) => holdsPhrase(phrase, fields)));
  if (found.length > 0) conditions.push(join(found, needsAll ? "AND" : "OR"));
  const { sql, values } = join(conditions, "AND");
  const database = await openPrebuiltDatabase(assetDatabases.quran);
  return database.query<QuranVerseHit>(
    `SELECT verse.id, sore_id AS sura, name AS suraName, weight AS number, section_id AS juz, hezb, arabicText
     FROM verse JOIN sore ON sore.id = sore_id WHERE ${sql} ORDER BY verse.id`,
    values,
  );
}

async function holdsPhrase(phrase: string, fields: readonly QuranSearchField[]): Promise<Condition> {
  const pattern = `%${searchedWords(phrase)}%`;
  const conditions: Condition[] = [];
  if (fields.includes("verse")) conditions.push({ sql: "arabicSearch LIKE ?", values: [pattern] });
  if (fields.includes("translate")) conditions.push({ sql: "persianSearch LIKE ?", values: [pattern] });
  if (fields.includes("tafsir")) conditions.push(isOneOf("verse.id", await findExplainedVerses(phrase)));
  return conditions.length > 0 ? join(conditions, "OR") : { sql: "0", values: [] };
}

/** The verses whose exegesis holds the words as they are typed. */
async function findExplainedVerses(words: string): Promise<number[]> {
  const database = await openPrebuiltDatabase(assetDatabases.quranExegesis);
  const rows = await database.query<{ verse: number }>(
    "SELECT verse_id AS verse FROM quran_exegesis WHERE description LIKE ?",
    [`%${words.trim()}%`],
  );
  return rows.map(({ verse }) => verse);
}

const isOneOf = (column: string, numbers: readonly number[]): Condition => ({
  sql: `${column} IN (SELECT value FROM json_each(?))`,
  values: [JSON.stringify(numbers)],
});

const join = (conditions: readonly Condition[], operator: "AND" | "OR"): Condition => ({
  sql: `(${conditions.map(({ sql }) => sql).join(` ${operator} `)})`,
  values: conditions.flatMap(({ values }) => values),
});
