import { readFileSync } from "node:fs";
import { fileURLToPath } from "node:url";
import { SurahList } from "quran-meta/hafs";
import { expect, it } from "vitest";
import type { Row } from "../src/platform/database/database";
import { openMemoryEngine } from "../src/platform/database/open_memory_engine";
import { type AssetDatabaseKey, buildDatabase } from "./build_database";

async function openBuilt(key: AssetDatabaseKey): Promise<(sql: string) => Promise<Row[]>> {
  const engine = await openMemoryEngine();
  await engine.addFile("built.db", await buildDatabase(key));
  return (sql) => engine.query("built.db", "read", sql, []);
}

it("holds every verse of the Quran in its place, unchanged but for what is coded for another font", async () => {
  const query = await openBuilt("quran");
  const file = fileURLToPath(import.meta.resolve("quran-json/dist/quran.json"));
  const source: { verses: { text: string }[] }[] = Object.values(JSON.parse(readFileSync(file, "utf8")));
  const verses = await query("SELECT arabicText FROM verse WHERE weight > 0 ORDER BY sore_id, weight");
  const standard = (text: string) =>
    text
      .replaceAll("\u0657", "\u08f0")
      .replaceAll("\u065e", "\u08f1")
      .replaceAll("\u0656", "\u08f2")
      .replaceAll("\u06e4", "")
      .replace("\u2009", "\u00a0");
  expect(verses.map(({ arabicText }) => arabicText)).toEqual(
    source.flatMap((sura) => sura.verses.map(({ text }) => standard(text))),
  );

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

it("knows the city that a new user starts with", async () => {
  const query = await openBuilt("calendar");
  const cities = await query(`SELECT cities.name AS city, countries.name AS country FROM cities
    JOIN provinces ON provinces.id = province_id JOIN countries ON countries.id = country_id WHERE cities.id = 280`);
  expect(cities).toEqual([{ city: "تهران", country: "ایران" }]);
});
