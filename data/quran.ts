import { readFileSync } from "node:fs";
import { fileURLToPath } from "node:url";
import { findJuzByAyahId, findPagebyAyahId, findRubAlHizbByAyahId, meta } from "quran-meta/hafs";
import type { Statement } from "../src/platform/database/database";
import { createTables, insertRows } from "./rows";

interface Sura {
  readonly id: number;
  readonly name: string;
  readonly type: "meccan" | "medinan";
  readonly verses: readonly { readonly id: number; readonly text: string }[];
}

const tables = {
  sore: "id INTEGER PRIMARY KEY, name TEXT NOT NULL, names TEXT, description TEXT NOT NULL, sections TEXT NOT NULL",
  section: "id INTEGER PRIMARY KEY, number INTEGER NOT NULL",
  page: "id INTEGER PRIMARY KEY, number INTEGER NOT NULL",
  verse: `id INTEGER PRIMARY KEY, sore_id INTEGER, page_id INTEGER, section_id INTEGER, hezb INTEGER,
    weight INTEGER NOT NULL, arabicText TEXT, persianText TEXT, isMahdavi INTEGER, mahdaviDescription TEXT`,
  verse_words: "id INTEGER PRIMARY KEY, word TEXT NOT NULL, word_fa TEXT",
  exegete: "id INTEGER PRIMARY KEY, name TEXT NOT NULL",
  reader: "id INTEGER PRIMARY KEY, name TEXT",
  statement_reader: "id INTEGER PRIMARY KEY, name TEXT, createdAt TEXT, creatorUser_id INTEGER",
  pageReader: "id INTEGER PRIMARY KEY, page_id INTEGER, reader_id INTEGER, voice TEXT",
  page_statement_reader: "id INTEGER PRIMARY KEY, page_id INTEGER, statementReader_id INTEGER, voice TEXT",
  soreReader: "id INTEGER PRIMARY KEY, sore_id INTEGER, reader_id INTEGER, voice TEXT",
  soreStatementReader: "id INTEGER PRIMARY KEY, sore_id INTEGER, statementReader_id INTEGER, voice TEXT",
  hezbReader: "id INTEGER PRIMARY KEY, hezb INTEGER, reader_id INTEGER, voice TEXT",
  hezbStatementReader: "id INTEGER PRIMARY KEY, hezb INTEGER, statementReader_id INTEGER, voice TEXT",
  sectionReader: "id INTEGER PRIMARY KEY, section_id INTEGER, reader_id INTEGER, voice TEXT",
  sectionStatementReader:
    "id INTEGER PRIMARY KEY, section_id INTEGER, statementReader_id INTEGER, voice TEXT",
  quran_sooreh_pages: "sooreh_id INTEGER PRIMARY KEY, page_id INTEGER NOT NULL",
};

const indexes = ["sore_id", "page_id", "section_id", "hezb"].map((column) => ({
  sql: `CREATE INDEX verse_${column} ON verse (${column})`,
}));

const revealedIn = { meccan: "مکی", medinan: "مدنی" };

/** Half a hezb of the printed editions from Arab countries, so that a juz has four. */
const quartersInHezb = 2;

function readSuras(): Sura[] {
  const file = fileURLToPath(import.meta.resolve("quran-json/dist/quran.json"));
  const suras: Sura[] = Object.values(JSON.parse(readFileSync(file, "utf8")));
  const verses = suras.flatMap((sura) => sura.verses);
  if (suras.length !== meta.numSurahs || verses.length !== meta.numAyahs) {
    throw new Error(`The text has ${suras.length} suras and ${verses.length} verses`);
  }
  return suras;
}

const customaryNames: Readonly<Record<string, string>> = { الرحمن: "الرحمن", القيامة: "قیامت" };

/** An Arabic name as Persian writes it: البقرة becomes بقره. */
const persianSuraName = (name: string): string =>
  customaryNames[name] ??
  name
    .replace(/^ال/, "")
    .replace(/^[أإ]/, "ا")
    .replaceAll("ة", "ه")
    .replaceAll(/[يى]/g, "ی")
    .replaceAll("ك", "ک");

const place = (verse: number): number[] => [
  findPagebyAyahId(verse),
  findJuzByAyahId(verse),
  Math.ceil(findRubAlHizbByAyahId(verse) / quartersInHezb),
];

const numbers = (count: number): number[][] =>
  Array.from({ length: count }, (_, index) => [index + 1, index + 1]);

export function buildQuran(): Statement[] {
  const suras = readSuras();
  const opening = suras[0]!.verses[0]!.text;
  const suraRows: (string | number)[][] = [];
  const verseRows: (string | number)[][] = [];
  let lastVerse = 0;
  for (const sura of suras) {
    const first = lastVerse + 1;
    // The opening formula above a sura is a row with the number 0. In the first it is a verse, the ninth has none.
    if (sura.id !== 1 && sura.id !== 9)
      verseRows.push([meta.numAyahs + sura.id, sura.id, ...place(first), 0, opening]);
    for (const { id, text } of sura.verses) {
      lastVerse += 1;
      verseRows.push([lastVerse, sura.id, ...place(lastVerse), id, text]);
    }
    const [firstJuz, lastJuz] = [findJuzByAyahId(first), findJuzByAyahId(lastVerse)];
    const juz = Array.from({ length: lastJuz - firstJuz + 1 }, (_, index) => firstJuz + index);
    suraRows.push([
      sura.id,
      persianSuraName(sura.name),
      sura.name,
      revealedIn[sura.type],
      JSON.stringify(juz),
    ]);
  }
  return [
    ...createTables(tables),
    ...insertRows("sore", ["id", "name", "names", "description", "sections"], suraRows),
    ...insertRows("section", ["id", "number"], numbers(meta.numJuzs)),
    ...insertRows("page", ["id", "number"], numbers(meta.numPages)),
    ...insertRows(
      "verse",
      ["id", "sore_id", "page_id", "section_id", "hezb", "weight", "arabicText"],
      verseRows,
    ),
    ...indexes,
  ];
}
