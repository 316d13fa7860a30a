import { beforeAll, expect, test } from "vitest";
import { openTestDatabases } from "../../../../service/open_test_databases";
import { startTestSession } from "../../../../service/start_test_session";
import { listFavorites, loadFavoritePlaces } from "../favorites/list_favorites";
import { findImamVerses, type ImamVerse, loadImamVerses } from "../imam_verses/find_imam_verses";
import { groupVerses } from "../records/found_verse";
import { loadQuranIndex } from "./load_listed_places";

beforeAll(async () => {
  await startTestSession();
  await openTestDatabases();
});

test("suras count their verses, juz and hezb their suras", async () => {
  const { sura, juz, hezb } = await loadQuranIndex();
  expect([sura.length, juz.length, hezb.length]).toEqual([114, 30, 120]);
  expect([1, 2, 9, 114].map((number) => sura[number - 1]!.count)).toEqual([7, 286, 129, 6]);
  expect(sura[1]!.juz).toEqual([1, 2, 3]);
  expect([juz[0]!.count, juz[29]!.count, hezb[119]!.count]).toEqual([2, 37, 21]);
});

test("favourite pages and verses stand in the Quran's order, the others newest first", async () => {
  const places = await loadFavoritePlaces();
  const listed = (...values: Parameters<typeof listFavorites>) =>
    listFavorites(...values).map((row) =>
      "id" in row ? [row.sura.name, row.number] : [row.name, row.number, row.count],
    );
  expect(listed("sura", new Set([7, 2]), places)).toEqual([
    ["اعراف", 7, 206],
    ["بقره", 2, 286],
  ]);
  expect(listed("page", new Set([604, 1]), places)).toEqual([
    ["فاتحه", 1, 7],
    ["ناس", 604, 15],
  ]);
  // An id past the last verse is that of no verse.
  expect(listed("verse", new Set([6236, 262, 6237]), places)).toEqual([
    ["بقره", 255],
    ["ناس", 6],
  ]);
});

test("the verses about the Imam are found by digits of their numbers and by suras, and keep their order in groups", async () => {
  const verses = await loadImamVerses();
  const find = (wanted: string) =>
    findImamVerses(verses, wanted).map(({ sura, number }: ImamVerse) => `${sura}:${number}`);
  expect(find("")).toHaveLength(20);
  expect(find(" ۴۱ ")).toEqual(["22:41"]);
  expect(find("بقره")).toEqual(["2:3", "2:148"]);
  expect(find("هیچ")).toEqual([]);
  expect(
    groupVerses(verses, "juz")
      .slice(0, 2)
      .map(({ number, verses }) => [number, verses.length]),
  ).toEqual([
    [1, 1],
    [2, 1],
  ]);
});
