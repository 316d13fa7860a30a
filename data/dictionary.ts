import { insertRows } from "../src/core/database/insert_rows";
import type { Statement } from "../src/platform/database/database";
import { createTables } from "./rows";

const tables = {
  dic_letter: "id INTEGER PRIMARY KEY, letter TEXT NOT NULL, lang INTEGER NOT NULL, weight INTEGER NOT NULL",
  dic_word: "id INTEGER PRIMARY KEY, name TEXT NOT NULL, lang INTEGER NOT NULL, jsonData TEXT",
  dic_letter_word: "word_id INTEGER NOT NULL, letter_id INTEGER NOT NULL",
  dic_subject: "id INTEGER PRIMARY KEY, name TEXT, enName TEXT, arName TEXT, urName TEXT, status INTEGER",
  dic_subject_word: "word_id INTEGER NOT NULL, subject_id INTEGER NOT NULL, lang INTEGER NOT NULL",
};

const persian = 3;
const letters = "ا ب پ ت ث ج چ ح خ د ذ ر ز ژ س ش ص ض ط ظ ع غ ف ق ک گ ل م ن و ه ی".split(" ");

export const buildDictionary = (): Statement[] => [
  ...createTables(tables),
  ...insertRows(
    "dic_letter",
    ["letter", "lang", "weight"],
    letters.map((letter, index) => [letter, persian, index + 1]),
  ),
];
