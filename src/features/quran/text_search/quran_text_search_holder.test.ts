import { beforeAll, expect, test } from "vitest";
import { readQuranTexts } from "../../../../data/quran_texts";
import { openTestDatabases } from "../../../../service/open_test_databases";
import { startTestSession } from "../../../../service/start_test_session";
import { loadSuras } from "../lists/load_listed_places";
import { QuranTextSearchHolder } from "./quran_text_search_holder";
import { searchQuranVerses } from "./search_quran_verses";
import { describeSearchScope, type SearchScope } from "./search_scope";

beforeAll(async () => {
  await startTestSession();
  await openTestDatabases();
});

const found = ({ state: { results } }: QuranTextSearchHolder) =>
  results.status === "success"
    ? results.data.flatMap(({ verses }) => verses.map(({ sura, number }) => `${sura}:${number}`))
    : results.status;

test.each([
  ["typed without vowel signs", ["الرحمن علم القرآن"], {}, []],
  ["typed with a Persian keyboard", ["مالک یوم الدین"], {}, ["1:4"]],
  ["typed with و apart", ["لم یلد و لم یولد", "و لا الضالین", "و ان یکاد"], {}, ["1:7", "68:51", "112:3"]],
  ["typed as one", ["الحمدلله رب العالمین"], { places: { sura: [1] } }, ["1:2"]],
  ["typed with یا or ایها joined", ["یاایها الکافرون", "یا ایتهاالنفس"], {}, ["89:27", "109:1"]],
  [
    "typed in the customary spelling",
    ["نور السموات", "قل لا اسئلکم", "بقیه الله"],
    {},
    ["6:90", "11:86", "24:35", "42:23"],
  ],
  ["typed with ت where some have ه", ["سنت الله"], {}, ["33:38", "33:62", "35:43", "40:85", "48:23"]],
  [
    "typed as one behind a joined word",
    ["عندالله", "لااله"],
    { places: { sura: [16, 21] } },
    ["16:2", "16:95", "16:96", "21:25", "21:87"],
  ],
  ["typed with vowel signs", ["ٱلْحَمْدُ لِلَّهِ رَبِّ ٱلْعَٰلَمِينَ"], { places: { sura: [1, 39] } }, ["1:2", "39:75"]],
  ["copied with the verse's number", ["ٱلْحَمْدُ لِلَّهِ رَبِّ ٱلْعَٰلَمِينَ ﴿٢﴾"], { places: { sura: [1] } }, ["1:2"]],
  ["in the letters of a word, not of two neighbours", ["مال"], { places: { juz: [1] } }, ["1:4", "2:139"]],
  ["not where only neighbours have them", ["لایق", "نجات"], {}, []],
  [
    "not without the hamza that ends them",
    ["سوء"],
    { places: { sura: [1, 12, 112] } },
    ["12:24", "12:25", "12:51", "12:53"],
  ],
  ["one of two", ["یاجوج", "ابی لهب"], {}, ["18:94", "21:96", "111:1"]],
  ["both", ["یاجوج", "ماجوج"], { needsAll: true, places: { juz: [17] } }, ["21:96"]],
  ["with signs that stand for themselves", ["%", "ابی_"], {}, []],
  ["in no field", ["الله"], { fields: [] }, []],
  ["in no exegesis", ["الله"], { fields: ["tafsir" as const] }, []],
])("finds words %s", async (_, phrases, search, verses) => {
  const hits = await searchQuranVerses({ phrases, fields: ["verse"], ...search });
  expect(hits.map(({ sura, number }) => `${sura}:${number}`)).toEqual(verses);
});

test.skipIf(!readQuranTexts().translation)("finds translated words however typed", async () => {
  const count = async (phrase: string) =>
    (await searchQuranVerses({ phrases: [phrase], fields: ["translate"] })).length;
  const found = await count("آسمانها و زمین");
  expect(found).toBeGreaterThan(0);
  for (const typed of ["آسمان‌ها و زمین.", "«آسمان ها و [زمین]»", "آسمان ها وزمین"]) {
    expect(await count(typed)).toBe(found);
  }
});

test("each change searches again, and only the last search answers", async () => {
  const holder = new QuranTextSearchHolder();
  await holder.toggleNeedsAllWords();
  expect(found(holder)).toBe("initial");

  holder.type(" یاجوج ");
  const first = holder.search();
  holder.type("ابی لهب");
  await Promise.all([holder.search(), first]);
  expect(found(holder)).toEqual(["111:1"]);
  await holder.chooseScope({ kind: "sura", numbers: [1] });
  expect(found(holder)).toEqual([]);
  expect(holder.state.scopeTitle).toBe("سوره فاتحه");
});

test("what is typed becomes the first Arabic word, and comes back when they are left", async () => {
  const holder = new QuranTextSearchHolder();
  await holder.chooseFields(["verse"]);
  holder.type("یاجوج");
  await holder.chooseWords(["لهب"]);
  expect(holder.state.words).toEqual(["یاجوج", "لهب"]);
  expect(found(holder)).toContain("111:1");
  await holder.leaveWords();
  expect(found(holder)).toEqual(["18:94", "21:96"]);

  // Without anything to search for, what was found stays.
  holder.type("");
  await holder.leaveWords();
  expect(found(holder)).toEqual(["18:94", "21:96"]);
});

test.each<[SearchScope, string]>([
  [{ kind: "sura", numbers: [] }, "کل قرآن"],
  [{ kind: "page", numbers: [12] }, "صفحه 12"],
  [{ kind: "juz", numbers: [1, 30] }, "جزء 1 و 30"],
  [{ kind: "sura", numbers: [1, 2, 3, 4] }, "سوره فاتحه و بقره و آل عمران و 1 سوره دیگر"],
])("%o is called %s", async (scope, title) => {
  expect(describeSearchScope(scope, await loadSuras())).toBe(title);
});
