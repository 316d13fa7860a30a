import { insertRows } from "../src/core/database/insert_rows";
import type { Statement } from "../src/platform/database/database";
import { dictionarySubjects, dictionaryWords } from "./dictionary_words";
import { createTables } from "./rows";

const tables = {
  dic_letter: "id INTEGER PRIMARY KEY, letter TEXT NOT NULL, lang INTEGER NOT NULL, weight INTEGER",
  dic_word: "id INTEGER PRIMARY KEY, name TEXT NOT NULL, lang INTEGER NOT NULL, jsonData TEXT",
  dic_letter_word: "word_id INTEGER NOT NULL, letter_id INTEGER NOT NULL",
  dic_subject: "id INTEGER PRIMARY KEY, name TEXT, enName TEXT, arName TEXT, urName TEXT, status INTEGER",
  dic_subject_word: "word_id INTEGER NOT NULL, subject_id INTEGER NOT NULL, lang INTEGER NOT NULL",
};

const persian = 3;
const letters = "ا ب پ ت ث ج چ ح خ د ذ ر ز ژ س ش ص ض ط ظ ع غ ف ق ک گ ل م ن و ه ی".split(" ");

/** Their order in the lists. */
const byName = new Intl.Collator("fa");
const words = dictionaryWords.toSorted((one, other) => byName.compare(one.name, other.name));

/** A word's page, as a content comes from the service. */
const writePage = ({ id, name, subject, paragraphs }: (typeof words)[number]) =>
  JSON.stringify({
    id,
    title: name,
    category: dictionarySubjects.filter(({ id }) => id === subject),
    items: [
      { type: "text", items: { description: paragraphs.map((paragraph) => `<p>${paragraph}</p>`).join("") } },
    ],
  });

export const buildDictionary = (rows = insertSampleWords()): Statement[] => [
  ...createTables(tables),
  ...rows,
];

const insertSampleWords = (): Statement[] => [
  ...insertRows(
    "dic_letter",
    ["id", "letter", "lang", "weight"],
    letters.map((letter, index) => [index + 1, letter, persian, index + 1]),
  ),
  ...insertRows(
    "dic_word",
    ["id", "name", "lang", "jsonData"],
    words.map((word) => [word.id, word.name, persian, writePage(word)]),
  ),
  ...insertRows(
    "dic_letter_word",
    ["word_id", "letter_id"],
    words.map(({ id, name }) => [id, letters.indexOf(name[0]!) + 1]),
  ),
  ...insertRows(
    "dic_subject",
    ["id", "name", "status"],
    dictionarySubjects.map(({ id, name }) => [id, name, 1]),
  ),
  ...insertRows(
    "dic_subject_word",
    ["word_id", "subject_id", "lang"],
    words.map(({ id, subject }) => [id, subject, persian]),
  ),
];
