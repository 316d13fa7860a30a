import { assetDatabases } from "../../../core/database/asset_databases";
import { openPrebuiltDatabase } from "../../../core/database/open_databases";
import { columnContains } from "../../../l10n/contains_text";
import { holdsJoinedWords, seam, searchedInVerses, translationMarks } from "../../../l10n/quran_words";
import { searchedWords } from "../../../l10n/searchable_text";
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
  if (found.length > 0) {
    const { sql, values } = join(found, needsAll ? "AND" : "OR");
    conditions.push({ sql: `verse.id IN (SELECT verse_id FROM verse_search WHERE ${sql})`, values });
  }
  const { sql, values } = join(conditions, "AND");
  const database = await openPrebuiltDatabase(assetDatabases.quran);
  // One row a sura: with thousands of verses found, rows would take longer than the search.
  const suras = await database.query<{ sura: number; suraName: string; verses: string }>(
    `SELECT sore_id AS sura, name AS suraName,
       json_group_array(json_array(verse.id, weight) ORDER BY verse.id) AS verses
     FROM verse JOIN sore ON sore.id = sore_id WHERE ${sql} GROUP BY sore_id ORDER BY sore_id`,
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
  if (fields.includes("verse")) conditions.push(await holdsInVerse(phrase));
  if (fields.includes("translate")) conditions.push(holdsInTranslation(phrase));
  if (fields.includes("tafsir")) conditions.push(isOneOf("verse_id", await findExplainedVerses(phrase)));
  return conditions.length > 0 ? join(conditions, "OR") : { sql: "0", values: [] };
}

/**
 * Endings are joined there: "آسمانها", though people write "آسمان ها" and "بزرگ تر". An "and" stands apart, which they
 * join: "پدر ومادر".
 */
function holdsInTranslation(phrase: string): Condition {
  const typed = searchedWords(phrase.replaceAll(translationMarks, "") || phrase);
  const joined = typed.replaceAll(/ (?=ها|تر)/g, "");
  const spellings = new Set([typed, joined, joined.replaceAll(/ و(?=\S)/g, " و ")]);
  return join([...spellings].map(isIn("persian")), "OR");
}

const joinedVerse = `replace(arabic, '${seam}', '')`;

/** A word is looked for in the verses as they stand, since joined words have others at their seams. */
async function holdsInVerse(phrase: string): Promise<Condition> {
  const spellings = searchedInVerses(phrase);
  if (searchedWords(phrase).includes(" ")) return join(spellings.map(isIn(joinedVerse)), "OR");
  const word = join(spellings.map(isIn("arabic")), "OR");
  const database = await openPrebuiltDatabase(assetDatabases.quran);
  const found = await database.query(`SELECT 1 FROM verse_search WHERE ${word.sql} LIMIT 1`, word.values);
  if (found.length > 0) return word;
  // Several that are typed as one, such as "یاایها".
  const letters = join(spellings.map(isIn(joinedVerse)), "OR");
  const verses = await database.query<{ id: number; arabic: string }>(
    `SELECT verse_id AS id, arabic FROM verse_search WHERE ${letters.sql}`,
    letters.values,
  );
  const holding = verses.filter(({ arabic }) => holdsJoinedWords(arabic, spellings)).map(({ id }) => id);
  return isOneOf("verse_id", holding);
}

/** The verses whose exegesis holds the words. */
async function findExplainedVerses(words: string): Promise<number[]> {
  const database = await openPrebuiltDatabase(assetDatabases.quranExegesis);
  const [isFound, pattern] = columnContains("description", words);
  const rows = await database.query<{ verse: number }>(
    `SELECT verse_id AS verse FROM quran_exegesis WHERE ${isFound}`,
    [pattern],
  );
  return rows.map(({ verse }) => verse);
}

const isIn =
  (column: string) =>
  (words: string): Condition => ({ sql: `instr(${column}, ?) > 0`, values: [words] });

const isOneOf = (column: string, numbers: readonly number[]): Condition => ({
  sql: `${column} IN (SELECT value FROM json_each(?))`,
  values: [JSON.stringify(numbers)],
});

const join = (conditions: readonly Condition[], operator: "AND" | "OR"): Condition => ({
  sql: `(${conditions.map(({ sql }) => sql).join(` ${operator} `)})`,
  values: conditions.flatMap(({ values }) => values),
});
