import { findJuzByAyahId, findPagebyAyahId, findRubAlHizbByAyahId, meta } from "quran-meta/hafs";
import { insertRows } from "../src/core/database/insert_rows";
import { withoutMarks } from "../src/l10n/searchable_text";
import type { SqlValue, Statement } from "../src/platform/database/database";
import { imamVerses } from "./imam_verses";
import { hasOpening, readQuran } from "./quran_text";
import { readQuranTexts } from "./quran_texts";
import { insertSampleRecitations } from "./recitations";
import { createTables } from "./rows";

const tables = {
  sore: `id INTEGER PRIMARY KEY, name TEXT NOT NULL, names TEXT, description TEXT NOT NULL,
    sections TEXT NOT NULL, verseCount INTEGER NOT NULL`,
  section: "id INTEGER PRIMARY KEY, number INTEGER NOT NULL, soreCount INTEGER NOT NULL",
  hezb: "number INTEGER PRIMARY KEY, soreCount INTEGER NOT NULL",
  page: "id INTEGER PRIMARY KEY, number INTEGER NOT NULL, verseCount INTEGER NOT NULL, lastSore_id INTEGER NOT NULL",
  verse: `id INTEGER PRIMARY KEY, sore_id INTEGER, page_id INTEGER, section_id INTEGER, hezb INTEGER,
    weight INTEGER NOT NULL, arabicText TEXT, persianText TEXT, isMahdavi INTEGER, mahdaviDescription TEXT`,
  // The verses in ordinary spelling, in which people search them.
  verse_search: "verse_id INTEGER PRIMARY KEY, arabic TEXT NOT NULL",
  verse_words: "id INTEGER PRIMARY KEY, word TEXT NOT NULL",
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
};

const indexes = [
  ...["sore_id", "page_id", "section_id", "hezb"].map((column) => ["verse", column]),
  ["pageReader", "page_id"],
  ["page_statement_reader", "page_id"],
].map(([table, column]) => ({ sql: `CREATE INDEX ${table}_${column} ON ${table} (${column})` }));

const revelations = {
  meccan: "این سوره در مکه نازل شده است.",
  medinan: "این سوره در مدینه نازل شده است.",
};

/** Half a hezb of the printed editions from Arab countries, so that a juz has four. */
const quartersInHezb = 2;

const customaryNames: Readonly<Record<string, string>> = {
  سبإ: "سبأ",
  الرحمن: "الرحمن",
  القيامة: "قیامت",
  النبإ: "نبأ",
};

/** What people also call a sura, by its number: other names, and the words that it begins with. */
const otherNames: Readonly<Record<number, readonly string[]>> = {
  1: ["الحمد", "فاتحه الکتاب", "ام الکتاب", "سبع المثانی"],
  9: ["برائت", "براءت", "براءه"],
  17: ["بنی اسرائیل"],
  20: ["طاها"],
  32: ["الم سجده"],
  35: ["ملائکه"],
  36: ["یاسین"],
  37: ["والصافات"],
  38: ["صاد"],
  40: ["مؤمن"],
  41: ["حم سجده"],
  42: ["شورا"],
  47: ["قتال"],
  48: ["انا فتحنا"],
  50: ["قاف"],
  51: ["والذاریات"],
  52: ["والطور"],
  53: ["والنجم"],
  54: ["اقتربت"],
  55: ["الرحمان"],
  56: ["اذا وقعت"],
  58: ["قد سمع"],
  67: ["تبارک"],
  68: ["نون والقلم"],
  70: ["سأل سائل"],
  72: ["قل اوحی"],
  76: ["دهر", "هل اتی"],
  77: ["والمرسلات"],
  78: ["عم یتساءلون", "عم یتسائلون"],
  79: ["والنازعات"],
  81: ["کورت"],
  82: ["انفطرت"],
  84: ["انشقت"],
  85: ["والسماء ذات البروج"],
  86: ["والسماء والطارق"],
  87: ["سبح اسم"],
  89: ["والفجر"],
  91: ["والشمس"],
  92: ["واللیل"],
  93: ["والضحی"],
  94: ["انشراح", "الم نشرح"],
  95: ["والتین"],
  96: ["اقرأ"],
  97: ["انا انزلناه"],
  98: ["لم یکن"],
  99: ["زلزال", "اذا زلزلت"],
  100: ["والعادیات"],
  102: ["الهاکم", "الهیکم"],
  103: ["والعصر"],
  104: ["ویل لکل همزه"],
  105: ["الم تر کیف"],
  106: ["لایلاف"],
  107: ["ارایت"],
  108: ["انا اعطیناک"],
  109: ["قل یا ایها الکافرون", "قل یاایها الکافرون"],
  110: ["اذا جاء نصر الله"],
  111: ["تبت یدا", "ابی لهب"],
  112: ["توحید", "قل هو الله احد", "قل هوالله احد"],
  113: ["قل اعوذ برب الفلق"],
  114: ["قل اعوذ برب الناس"],
};

/** An Arabic name as Persian writes it: البقرة becomes بقره. */
export const persianSuraName = (name: string): string =>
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

/** How many suras have a verse in each part of the Quran, by the number of the part. */
function countSuras(parts: readonly (readonly [part: number, sura: number])[]): number[][] {
  const suras = new Map<number, Set<number>>();
  for (const [part, sura] of parts) suras.set(part, (suras.get(part) ?? new Set()).add(sura));
  return [...suras].map(([part, found]) => [part, found.size]);
}

/** Every page with its number of verses, to which opening formulas don't belong, and its last sura. */
function listPages(verseRows: readonly SqlValue[][]): SqlValue[][] {
  const pages = new Map<SqlValue, SqlValue[]>();
  for (const [, sura, page, , , verse] of verseRows as [SqlValue, SqlValue, SqlValue, ...SqlValue[]][]) {
    const count = Number(pages.get(page)?.[2] ?? 0) + (verse === 0 ? 0 : 1);
    pages.set(page, [page, page, count, sura]);
  }
  return [...pages.values()];
}

/** As people type a verse: without vowel signs, and with "سنة الله" where the Quran has "سنت الله". */
const inOrdinaryLetters = (spelling: string): string =>
  withoutMarks(spelling).replaceAll(/(?<!ا)ت(?= الله)/g, "ة");

/** Each written form of a word once. */
const listWords = (verses: readonly string[]): string[][] =>
  [...new Set(verses.flatMap((verse) => withoutMarks(verse).replaceAll("\u0670", "").split(/\s+/)))]
    .filter((word) => word !== "")
    .sort((one, other) => one.localeCompare(other, "ar"))
    .map((word) => [word]);

export function buildQuran(recitations = insertSampleRecitations()): Statement[] {
  const { translation, spelling } = readQuranTexts();
  const suraRows: SqlValue[][] = [];
  const verseRows: SqlValue[][] = [];
  const parts: { juz: [number, number][]; hezb: [number, number][] } = { juz: [], hezb: [] };
  const suras = readQuran();
  const texts = suras.flatMap((sura) => sura.verses.map(({ text }) => text));

  /** A row with the text of one verse, at the place of another where it opens a sura. */
  const addRow = (id: number, sura: number, placeOf: number, weight: number, verse: number) => {
    const arabicText = texts[verse - 1]!;
    const persianText = translation?.[verse - 1] ?? null;
    verseRows.push([
      id,
      sura,
      ...place(placeOf),
      weight,
      arabicText,
      persianText,
      imamVerses.has(`${sura}:${weight}`) ? 1 : 0,
    ]);
  };

  let lastVerse = 0;
  for (const sura of suras) {
    const first = lastVerse + 1;
    // The opening formula above a sura is a row with the number 0.
    if (hasOpening(sura.id)) addRow(meta.numAyahs + sura.id, sura.id, first, 0, 1);
    for (const { id } of sura.verses) {
      lastVerse += 1;
      addRow(lastVerse, sura.id, lastVerse, id, lastVerse);
      const [, juz, hezb] = place(lastVerse);
      parts.juz.push([juz!, sura.id]);
      parts.hezb.push([hezb!, sura.id]);
    }
    const [firstJuz, lastJuz] = [findJuzByAyahId(first), findJuzByAyahId(lastVerse)];
    const juz = Array.from({ length: lastJuz - firstJuz + 1 }, (_, index) => firstJuz + index);
    suraRows.push([
      sura.id,
      persianSuraName(sura.name),
      [sura.name, ...(otherNames[sura.id] ?? [])].join("\n"),
      revelations[sura.type],
      JSON.stringify(juz),
      sura.verses.length,
    ]);
  }
  return [
    ...createTables(tables),
    ...insertRows("sore", ["id", "name", "names", "description", "sections", "verseCount"], suraRows),
    ...insertRows(
      "section",
      ["id", "number", "soreCount"],
      countSuras(parts.juz).map(([juz, count]) => [juz!, juz!, count!]),
    ),
    ...insertRows("hezb", ["number", "soreCount"], countSuras(parts.hezb)),
    ...insertRows("page", ["id", "number", "verseCount", "lastSore_id"], listPages(verseRows)),
    ...insertRows(
      "verse",
      ["id", "sore_id", "page_id", "section_id", "hezb", "weight", "arabicText", "persianText", "isMahdavi"],
      verseRows,
    ),
    ...insertRows(
      "verse_search",
      ["verse_id", "arabic"],
      (spelling ?? []).map((verse, index) => [index + 1, inOrdinaryLetters(verse)]),
    ),
    ...insertRows("verse_words", ["word"], listWords(spelling ?? texts)),
    ...recitations,
    ...indexes,
  ];
}
