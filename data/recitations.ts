import { insertRows } from "../src/core/database/insert_rows";
import type { Statement } from "../src/platform/database/database";

interface Reader {
  readonly id: number;
  readonly name: string;
  /** Where the sound of a place is. */
  readonly link: (place: string, number: number) => string;
}

/** The stand-in of the service has tones, longer ones for more than a page. */
const sampleLink = (reader: string) => (place: string, number: number) =>
  `/stand-in/sounds/${place === "page" ? 3 : 6}/${reader}-${place}-${number}.mp3`;

/** Who reads the Quran, and who its translation. */
const reciters: readonly Reader[] = [
  { id: 1, name: "قاری نمونه ۱", link: sampleLink("quran-1") },
  { id: 2, name: "قاری نمونه ۲", link: sampleLink("quran-2") },
];
const translationReaders: readonly Reader[] = [
  { id: 1, name: "گویای نمونه ترجمه", link: sampleLink("translation-1") },
];

/** By the kind of place: its tables, the column with its number, and how many there are. */
const places = [
  ["page", "pageReader", "page_statement_reader", "page_id", 604],
  ["sura", "soreReader", "soreStatementReader", "sore_id", 114],
  ["hezb", "hezbReader", "hezbStatementReader", "hezb", 120],
  ["juz", "sectionReader", "sectionStatementReader", "section_id", 30],
] as const;

/** The readers, and their recording of each page, sura, hezb and juz. */
export const insertSampleRecitations = (): Statement[] =>
  (
    [
      ["reader", "reader_id", reciters],
      ["statement_reader", "statementReader_id", translationReaders],
    ] as const
  ).flatMap(([table, readerColumn, readers], kind) => [
    ...insertRows(
      table,
      ["id", "name"],
      readers.map(({ id, name }) => [id, name]),
    ),
    ...places.flatMap(([place, recitationTable, translationTable, column, count]) =>
      insertRows(
        kind === 0 ? recitationTable : translationTable,
        [column, readerColumn, "voice"],
        Array.from({ length: count }, (_, index) => index + 1).flatMap((number) =>
          readers.map(({ id, link }) => [number, id, link(place, number)]),
        ),
      ),
    ),
  ]);
