import { readFileSync, writeFileSync } from "node:fs";
import { fileURLToPath } from "node:url";
import { SurahList } from "quran-meta/hafs";
import { expect, it, vi } from "vitest";
import type { Row } from "../src/platform/database/database";
import { openMemoryEngine } from "../src/platform/database/open_memory_engine";
import { buildDatabase } from "./build_database";
import { databaseFolders } from "./database_folders";
import { readOwnerRows } from "./owner_rows";
import { insertSampleRecitations } from "./recitations";
import { createTables } from "./rows";

async function openBuilt(...of: Parameters<typeof buildDatabase>): Promise<(sql: string) => Promise<Row[]>> {
  const engine = await openMemoryEngine();
  await engine.addFile("built.db", await buildDatabase(...of));
  return (sql) => engine.query("built.db", "read", sql, []);
}

/** The signs that one text has in the place of another's. */
function describeChange(before: string, after: string): string {
  let start = 0;
  while (before[start] === after[start]) start += 1;
  let end = 0;
  while (before.at(-1 - end) === after.at(-1 - end) && end < before.length - start) end += 1;
  const list = (text: string, sign: string) =>
    [...text.slice(start, text.length - end)].map(
      (letter) => `${sign}${letter.charCodeAt(0).toString(16).padStart(4, "0")}`,
    );
  return [...list(before, "-"), ...list(after, "+")].join(" ");
}

it("holds every verse of the Quran in its place, unchanged but for signs of another font and ten words", async () => {
  const query = await openBuilt("quran");
  const file = fileURLToPath(import.meta.resolve("quran-json/dist/quran.json"));
  const source: { verses: { text: string }[] }[] = Object.values(JSON.parse(readFileSync(file, "utf8")));
  const verses = await query(
    "SELECT sore_id AS sura, weight, arabicText FROM verse WHERE weight > 0 ORDER BY sore_id, weight",
  );
  const standard = (text: string) =>
    text
      .replaceAll("\u0657", "\u08f0")
      .replaceAll("\u065e", "\u08f1")
      .replaceAll("\u0656", "\u08f2")
      .replaceAll("\u06e4", "")
      .replace("\u2009", "\u00a0");
  const packaged = source.flatMap((sura) => sura.verses.map(({ text }) => standard(text)));
  const changes = verses.flatMap(({ sura, weight, arabicText }, place) =>
    arabicText === packaged[place]
      ? []
      : [`${sura}:${weight} ${describeChange(packaged[place]!, String(arabicText))}`],
  );
  expect(changes).toEqual([
    "2:72 +06e1",
    "11:41 -065c +06ea",
    "12:11 -06ec +06eb",
    "15:7 +0020",
    "17:7 +06e5 +0653",
    "27:20 +0020",
    "36:22 +0020",
    "37:164 +0020",
    "41:47 +0020",
    "52:37 -06dc +06e3",
  ]);

  // The second package counts the verses on its own.
  const counts = await query(
    "SELECT count(*) AS count FROM verse WHERE weight > 0 GROUP BY sore_id ORDER BY sore_id",
  );
  expect(counts.map(({ count }) => count)).toEqual(SurahList.slice(1, 115).map(([, count]) => count));

  const [totals] = await query(`SELECT count(*) AS verses, count(DISTINCT sore_id) AS suras,
    count(DISTINCT page_id) AS pages, count(DISTINCT section_id) AS juz, count(DISTINCT hezb) AS hezb,
    sum(weight = 0) AS openings FROM verse`);
  expect(totals).toEqual({ verses: 6236 + 112, suras: 114, pages: 604, juz: 30, hezb: 120, openings: 112 });
  expect(await query("SELECT page_id, section_id FROM verse WHERE sore_id = 2 AND weight = 255")).toEqual([
    { page_id: 42, section_id: 3 },
  ]);
  expect(await query("SELECT name, description, sections FROM sore WHERE id = 2")).toEqual([
    { name: "بقره", description: "این سوره در مدینه نازل شده است.", sections: "[1,2,3]" },
  ]);
});

it("takes all that is the owner's of a database that a setting names, and stops where a table is missing", async () => {
  const file = fileURLToPath(new URL("quran.db", databaseFolders.withSamples));
  vi.stubEnv("QURAN_RECITATIONS", file);
  const values = insertSampleRecitations().map(({ values }) => ({ values }));
  expect(await readOwnerRows("quran")).toMatchObject(values);
  vi.stubEnv("DICTIONARY", file);
  await expect(readOwnerRows("dictionary")).rejects.toThrow(`${file} (DICTIONARY)`);
});

it("takes an owner's dictionary with empty fields, and leaves out only the words that have no name", async () => {
  const engine = await openMemoryEngine();
  await engine.run("owner.db", "create", [
    ...createTables({
      dic_letter: "id, letter, lang, weight",
      dic_word: "id, name, lang, jsonData",
      dic_letter_word: "word_id, letter_id",
      dic_subject: "id, name, enName, arName, urName",
      dic_subject_word: "word_id, subject_id, lang",
    }),
    { sql: "INSERT INTO dic_letter VALUES (1, 'ا', 3, NULL)" },
    { sql: "INSERT INTO dic_word VALUES (1, 'امام', 3, NULL), (2, NULL, 3, NULL)" },
  ]);
  const file = ".cache/owner_dictionary.db";
  writeFileSync(file, new Uint8Array(await (await engine.readFile("owner.db")).arrayBuffer()));
  vi.stubEnv("DICTIONARY", file);
  const query = await openBuilt("dictionary", await readOwnerRows("dictionary"));
  expect(await query("SELECT letter FROM dic_letter")).toEqual([{ letter: "ا" }]);
  expect(await query("SELECT name FROM dic_word")).toEqual([{ name: "امام" }]);
});

it("knows the city that a new user starts with", async () => {
  const query = await openBuilt("calendar");
  const cities = await query(`SELECT cities.name AS city, countries.name AS country FROM cities
    JOIN provinces ON provinces.id = province_id JOIN countries ON countries.id = country_id WHERE cities.id = 280`);
  expect(cities).toEqual([{ city: "تهران", country: "ایران" }]);
});
