import { assetDatabases } from "../../../core/database/asset_databases";
import { openPrebuiltDatabase } from "../../../core/database/open_databases";
import { columnContains } from "../../../l10n/contains_text";
import { versePattern } from "../../../l10n/quran_words";
import type { FoundVerse } from "../records/found_verse";
import { type QuranLocationKind, quranPlaceColumns } from "../records/quran_location";

export type QuranSearchField = "verse" | "translate" | "tafsir";

export interface QuranSearch {
  /** What a verse holds: one of them, or with `needsAll` each. However they are typed. */
  readonly phrases: readonly string[];
  readonly needsAll?: boolean;
  readonly fields: readonly QuranSearchField[];
  /** The numbers of the places that are searched; none of a kind, or an empty list, for all of them. */
  readonly places?: Partial<Record<QuranLocationKind, readonly number[]>>;
}

interface Condition {
  readonly sql: string;
  readonly values: readonly string[];
}

/** Finds verses by their text, their translation or their exegesis, in the order of the Quran. */
export async function searchQuranVerses({
  phrases,
  needsAll = false,
  fields,
  places = {},
}: QuranSearch): Promise<FoundVerse[]> {
  const conditions: Condition[] = [{ sql: "weight > 0", values: [] }];
  for (const [kind, column] of Object.entries(quranPlaceColumns) as [QuranLocationKind, string][]) {
    if (places[kind]?.length) conditions.push(isOneOf(column, places[kind]));
  }
  const found = await Promise.all(phrases.map((phrase) => holdsPhrase(phrase, fields)));
  if (found.length > 0) conditions.push(join(found, needsAll ? "AND" : "OR"));
  const { sql, values } = join(conditions, "AND");
  const database = await openPrebuiltDatabase(assetDatabases.quran);
  // One row a sura: with thousands of verses found, rows would take longer than the search.
  const suras = await database.query<{ sura: number; suraName: string; verses: string }>(
    `SELECT sore_id AS sura, name AS suraName,
       json_group_array(json_array(verse.id, weight) ORDER BY verse.id) AS verses
     FROM verse JOIN sore ON sore.id = sore_id LEFT JOIN verse_search ON verse_id = verse.id
     WHERE ${sql} GROUP BY sore_id ORDER BY sore_id`,
    values,
  );
  return suras.flatMap(({ sura, suraName, verses }) =>
    (JSON.parse(verses) as [number, number][]).map(([id, number]) => ({ id, sura, suraName, number })),
  );
}

/** The Arabic texts of some verses by their ids. */
export async function loadVerseTexts(ids: readonly number[]): Promise<ReadonlyMap<number, string>> {
  const database = await openPrebuiltDatabase(assetDatabases.quran);
  const { sql, values } = isOneOf("id", ids);
  const rows = await database.query<{ id: number; text: string }>(
    `SELECT id, arabicText AS text FROM verse WHERE ${sql}`,
    values,
  );
  return new Map(rows.map(({ id, text }) => [id, text]));
}

async function holdsPhrase(phrase: string, fields: readonly QuranSearchField[]): Promise<Condition> {
  const conditions: Condition[] = [];
  if (fields.includes("verse")) conditions.push(holds(verseTexts, phrase, versePattern));
  if (fields.includes("translate")) conditions.push(holds("persianText", phrase));
  if (fields.includes("tafsir")) conditions.push(isOneOf("verse.id", await findExplainedVerses(phrase)));
  return conditions.length > 0 ? join(conditions, "OR") : { sql: "0", values: [] };
}

/**
 * In the Quran's script, which people copy, and in the ordinary spelling, which they type. That of earlier databases,
 * which a phone has until the new one comes, marks some blanks.
 */
const verseTexts = "replace(concat_ws(char(10), arabicText, arabic), '\u203f', ' ')";

function holds(...search: Parameters<typeof columnContains>): Condition {
  const [sql, value] = columnContains(...search);
  return { sql, values: [value] };
}

/** The verses whose exegesis holds the words. */
async function findExplainedVerses(words: string): Promise<number[]> {
  const database = await openPrebuiltDatabase(assetDatabases.quranExegesis);
  const { sql, values } = holds("description", words);
  const rows = await database.query<{ verse: number }>(
    `SELECT verse_id AS verse FROM quran_exegesis WHERE ${sql}`,
    values,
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
