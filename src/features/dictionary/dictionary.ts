import { currentLanguageIndex } from "../../core/api/api_url";
import { assetDatabases } from "../../core/database/asset_databases";
import { openPrebuiltDatabase } from "../../core/database/open_databases";
import { containsText } from "../../l10n/contains_text";
import { currentLanguage } from "../../l10n/language";
import { localizedMapValue } from "../../l10n/localized_map_value";
import { text } from "../../l10n/texts";
import type { SqlValue } from "../../platform/database/database";

export interface DictionaryWordEntry {
  readonly id: number;
  readonly name: string;
}

export interface DictionaryLetter {
  readonly id: number;
  readonly letter: string;
  readonly count: number;
  readonly words: readonly DictionaryWordEntry[];
}

export interface DictionarySubject {
  readonly id: number;
  readonly name: string;
  /** How many words it has in the language in use. */
  readonly count: number;
}

async function query<Row>(sql: string, values?: readonly SqlValue[]): Promise<Row[]> {
  return (await openPrebuiltDatabase(assetDatabases.dictionary)).query<Row>(sql, values);
}

/** The alphabet of the language in use, with the words that begin with each letter. */
export async function listDictionaryLetters(): Promise<DictionaryLetter[]> {
  const lang = currentLanguageIndex();
  const [letters, words] = await Promise.all([
    query<{ id: number; letter: string; count: number }>(
      `SELECT id, letter, ifnull(count, 0) AS count FROM dic_letter
        LEFT JOIN (SELECT letter_id, count(*) AS count FROM dic_letter_word GROUP BY letter_id) ON letter_id = id
        WHERE lang = ? ORDER BY weight`,
      [lang],
    ),
    query<{ letter: number; id: number; name: string }>(
      `SELECT letter_id AS letter, dic_word.id, name FROM dic_letter_word
        JOIN dic_word ON dic_word.id = word_id JOIN dic_letter ON dic_letter.id = letter_id
        WHERE dic_letter.lang = ? ORDER BY dic_letter_word.rowid`,
      [lang],
    ),
  ]);
  return letters.map((letter) => ({ ...letter, words: words.filter((word) => word.letter === letter.id) }));
}

/** All subjects, or those that bear the text in the language in use. */
export async function listDictionarySubjects(words?: string): Promise<DictionarySubject[]> {
  const { code } = currentLanguage();
  const column = code === "fa" ? "name" : (`${code}Name` as const);
  const subjects = await query<{ id: number; count: number } & Record<typeof column, string | null>>(
    `SELECT dic_subject.*, ifnull(count, 0) AS count FROM dic_subject
      LEFT JOIN (SELECT subject_id, count(*) AS count FROM dic_subject_word WHERE lang = ? GROUP BY subject_id)
        ON subject_id = id ORDER BY id`,
    [currentLanguageIndex()],
  );
  const isFound = words === undefined ? () => true : bearing(words);
  return subjects
    .filter((subject) => isFound(subject[column]))
    .map((subject) => ({
      id: subject.id,
      name: localizedMapValue(subject, "name") ?? text("no_translate"),
      count: subject.count,
    }));
}

export const listDictionaryWordsOfSubject = (subject: number): Promise<DictionaryWordEntry[]> =>
  query(
    `SELECT dic_word.id, name FROM dic_subject_word JOIN dic_word ON dic_word.id = word_id
      WHERE subject_id = ? AND dic_word.lang = ? ORDER BY dic_subject_word.rowid`,
    [subject, currentLanguageIndex()],
  );

/** The words of every language that bear the text. */
export const searchDictionaryWords = async (words: string): Promise<DictionaryWordEntry[]> => {
  const isFound = bearing(words);
  return (await query<DictionaryWordEntry>("SELECT id, name FROM dic_word")).filter(({ name }) =>
    isFound(name),
  );
};

/** Tests whether a name bears the text, however that is typed. Blanks alone are looked for as they are. */
const bearing = (words: string): ((name: string | null) => boolean) =>
  words.trim() === "" ? (name) => name?.includes(words) ?? false : containsText(words);
