import { beforeEach, expect, test } from "vitest";
import { openTestDatabases } from "../../../../service/open_test_databases";
import { buildPrayerPackage } from "../../../../service/samples/build_prayer_package";
import { startTestSession } from "../../../../service/start_test_session";
import type { DatabaseProvider } from "../../../core/database/database_provider";
import { type PrayerBookDatabase, prayerBookDatabases } from "../../../core/database/prayer_book_databases";
import { prayerCollections } from "../records/prayer_collection";
import {
  listCollectionPrayers,
  listCompleteSahifehEntries,
  listMafatihCategories,
  listMafatihPrayersOfSeason,
  listMafatihPrayersOutsideSeasons,
  listMafatihSeasons,
  listNahjolItems,
  listPrayerCategories,
  listSahifehCategories,
  listSahifehPrayers,
  listSahifehSubCategories,
} from "./book_indexes";
import { listPrayerRecitations, readExegesis, readText } from "./prayer_texts";
import { searchTitles } from "./search_book";

let requests: Request[];
let databases: DatabaseProvider;

beforeEach(async () => {
  ({ requests } = await startTestSession());
  databases = await openTestDatabases();
});

async function install(...books: readonly PrayerBookDatabase[]): Promise<void> {
  for (const book of books) {
    const content = await buildPrayerPackage(book);
    await databases.installPrebuiltDatabase(prayerBookDatabases[book], 3, content, []);
  }
}

test.each([
  ["mafatih", "its categories", listMafatihCategories],
  ["mafatih", "its seasons", () => listMafatihSeasons(17)],
  ["mafatih", "the texts of a season", () => listMafatihPrayersOfSeason(1)],
  ["mafatih", "the texts outside seasons", () => listMafatihPrayersOutsideSeasons(17)],
  ["mafatih", "a page of a search", () => searchTitles({ kind: "mafatih" }, "سوره", 2)],
  ["mafatih", "a text", () => readText("mafatih", 36)],
  ["sahifeSajadiye", "its categories", listSahifehCategories],
  ["sahifeSajadiye", "its sub-categories", () => listSahifehSubCategories(7)],
  ["sahifeSajadiye", "the texts of a sub-category", () => listSahifehPrayers(30)],
  ["sahifeSajadiye", "a text", () => readText("sahifeh", 36)],
  ["sahifeSajadiye", "an exegesis", () => readExegesis("sahifeh", 36)],
  ["sahifeSajadiye", "the complete edition", listCompleteSahifehEntries],
  [
    "sahifeSajadiye",
    "a search in the complete edition",
    () => searchTitles({ kind: "sahifehKamel" }, "ابراهيم", 1),
  ],
  ["sahifeSajadiye", "a text of the complete edition", () => readText("sahifehKamel", 203)],
  ["nahjolbalagheh", "its letters", () => listNahjolItems(1)],
  ["nahjolbalagheh", "a search", () => searchTitles({ kind: "nahjol" }, "نور", 1)],
  ["nahjolbalagheh", "a text", () => readText("nahjol", 37)],
  ["nahjolbalagheh", "an exegesis", () => readExegesis("nahjol", 36)],
  ["famousPray", "its categories", () => listPrayerCategories("famousPray")],
  ["famousPray", "the texts of a category", () => listCollectionPrayers("famousPray", 5)],
  ["famousPray", "a search", () => searchTitles({ kind: "pray", collection: "famousPray" }, "یس", 1)],
  ["famousPray", "a text", async () => (await readText("pray", 46)).rows],
  ["famousPray", "recitations", async () => (await listPrayerRecitations(46)).map(({ link }) => link)],
] as const)("%s: %s, the same from the service and from the phone alone", async (book, _what, read) => {
  const fromService = await read();
  const asked = requests.length;
  expect(asked).toBeGreaterThan(0);
  expect(fromService).toEqual(expect.anything());
  if (Array.isArray(fromService)) expect(fromService).not.toEqual([]);
  await install(book);
  expect(await read()).toEqual(fromService);
  expect(requests).toHaveLength(asked);
});

test("a text has its passages and instructions in their order, under its description", async () => {
  const { rows } = await readText("mafatih", 36);
  expect(rows.map(({ kind }) => kind).slice(0, 3)).toEqual(["passage", "instruction", "passage"]);
  expect((await readText("nahjol", 37)).rows[0]).toMatchObject({ kind: "head", id: 0 });
  // What is to be done after the prayer follows on an empty line.
  expect((await readText("pray", 602)).rows.map(({ id }) => id)).toEqual([602_001, 602_003]);
});

test("a prayer is found in whichever collection has it, else in the service", async () => {
  await install("imamZamanSpecial", "activityPray");
  expect((await readText("pray", 610)).title).toBe("نمونه: دعای حضرت نوح، سوره نوح، آیه‌های ۲۶ تا ۲۸");
  expect((await readText("pray", 402)).title).toBe("نمونه: دعای حضرت یوسف، سوره یوسف، آیه ۱۰۱");
  expect(requests).toEqual([]);
  expect((await readText("pray", 46)).title).toBe("سوره احقاف");
  expect(requests).toHaveLength(1);
  await expect(readText("pray", 9999)).rejects.toThrow();
});

test("prayers that are deleted or not published are in no list", async () => {
  await install(...prayerCollections);
  const [first, second] = await listCollectionPrayers("activityPray", 19);
  await install("activityPray");
  const database = await databases.openPrebuiltDatabase({
    ...prayerBookDatabases.activityPray,
    isReadOnly: false,
  });
  await database.execute("UPDATE prays SET status = 0 WHERE id = ?", [first!.id]);
  await database.execute("UPDATE prays SET deletedAt = '2025-01-01' WHERE id = ?", [second!.id]);
  expect(await listCollectionPrayers("activityPray", 19)).not.toContainEqual(first);
  expect((await listPrayerCategories("activityPray"))[0]!.count).toBe(0);
  expect(await searchTitles({ kind: "pray", collection: "activityPray" }, second!.title, 1)).toEqual({
    items: [],
  });
  expect((await readText("pray", second!.id)).title).toBe(second!.title);
});

test("a text that lacks a passage in a package comes from the service, and one that lacks it there fails", async () => {
  await install("mafatih");
  const whole = await readText("mafatih", 36);
  const lost = "arabicText = NULL, persianText = ' '";
  await databases
    .openPrebuiltDatabase({ ...prayerBookDatabases.mafatih, isReadOnly: false })
    .then((book) => book.execute(`UPDATE mafatihText SET ${lost} WHERE id = ?`, [whole.rows[2]!.id]));
  expect(await readText("mafatih", 36)).toEqual(whole);
  expect(requests).toHaveLength(1);

  await startTestSession({}, () => Response.json({ data: { id: 36, text: [{ id: 1, weight: 1 }] } }));
  await openTestDatabases();
  await expect(readText("mafatih", 36)).rejects.toThrow();
});

test("an answer without its list is a failure, not an empty book", async () => {
  await startTestSession({}, () => Response.json({ data: null }));
  await openTestDatabases();
  await expect(listMafatihCategories()).rejects.toThrow();
});

test("what the service finds stands by its weight", async () => {
  const results = [2, 1].map((weight) => ({ id: weight, title: `حکمت ${weight}`, weight }));
  await startTestSession({}, () => Response.json({ results }));
  await openTestDatabases();
  const { items } = await searchTitles({ kind: "nahjol", types: [2] }, "حکمت", 1);
  expect(items.map(({ id }) => id)).toEqual([1, 2]);
});
