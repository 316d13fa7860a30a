import { beforeEach, expect, test, vi } from "vitest";
import { openTestDatabases } from "../../../../service/open_test_databases";
import { startTestSession } from "../../../../service/start_test_session";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { SettingsStore } from "../../../core/settings/settings_store";
import { readQuranLastSeen, saveQuranLastPlace } from "../records/quran_last_seen";
import { type QuranReaderArguments, type QuranReaderContent, QuranReaderHolder } from "./quran_reader_holder";
import { rememberPageOfSura } from "./quran_sura_pages";

beforeEach(async () => {
  await startTestSession();
  await openTestDatabases();
});

async function open(values: QuranReaderArguments): Promise<[QuranReaderContent, QuranReaderHolder]> {
  const holder = new QuranReaderHolder(values);
  await holder.load();
  return [loaded(holder), holder];
}

function loaded({ state }: QuranReaderHolder): QuranReaderContent {
  if (state.status !== "success") throw new Error(`The reader is in the state ${JSON.stringify(state)}`);
  return state.data;
}

test.each([
  [{ sura: 2 }, "سوره بقره قرآن کریم", 48, 287],
  [{ sura: 9 }, "سوره توبه قرآن کریم", 21, 129],
  [{ juz: 30 }, "جزء سی قرآن کریم", 23, 601],
  [{ hezb: 120 }, "حزب صد و بیست قرآن کریم", 9, 167],
  [{ page: 604 }, "صفحه 604 قرآن کریم", 1, 18],
])("%o is read whole, in its pages", async (values, heading, pageCount, verseCount) => {
  const [{ verses, pages, ...content }] = await open(values);
  expect([content.heading, pages.length, verses.length]).toEqual([heading, pageCount, verseCount]);
  expect(pages.flat()).toEqual(verses);
});

/** The verse at which the reading begins, as "sura:number", and its page. */
const startOf = ({ verses, start }: QuranReaderContent) => {
  const { sura, number, page } = verses[Math.trunc(start)]!;
  return [`${sura}:${number}`, page];
};

test("a place opens at the verse, the page or the place asked for, and a sura in pages where it was left", async () => {
  const settings = serviceRegistry.get(SettingsStore);
  expect(startOf((await open({ sura: 2, verse: 255 }))[0])).toEqual(["2:255", 42]);
  expect(startOf((await open({ sura: 2, page: 3 }))[0])).toEqual(["2:6", 3]);
  expect((await open({ juz: 1, place: 12.4 }))[0].start).toBe(12.4);

  await rememberPageOfSura(2, 40);
  await rememberPageOfSura(2, 41);
  expect(startOf((await open({ sura: 2 }))[0])).toEqual(["2:0", 2]);
  await settings.write("QURAN_PAGE_VIEW_TYPE", 0);
  expect((await open({ sura: 2 }))[0].start).toBeGreaterThan(200);
  expect(startOf((await open({ sura: 2 }))[0])[1]).toBe(41);
});

test("the place after the one read opens at its beginning, and the last place is remembered with how far it was read", async () => {
  await rememberPageOfSura(3, 60);
  await serviceRegistry.get(SettingsStore).write("QURAN_PAGE_VIEW_TYPE", 0);
  const [first, holder] = await open({ sura: 2, verse: 286 });
  expect(readQuranLastSeen()).toEqual({
    title: "سوره بقره",
    location: { kind: "sura", number: 2 },
    place: first.start,
  });

  expect(holder.goOn()).toBe(true);
  await vi.waitUntil(() => holder.state.status === "success");
  expect(loaded(holder).title).toBe("سوره آل عمران");
  expect(loaded(holder).start).toBe(0);
  // The reader of the earlier place may close late.
  await saveQuranLastPlace({ kind: "sura", number: 2 }, 286);
  expect(readQuranLastSeen()?.place).toBe(0);
  await saveQuranLastPlace({ kind: "sura", number: 3 }, 7.5);
  expect(readQuranLastSeen()?.place).toBe(7.5);
  expect((await open({ sura: 3, goesOn: true }))[0].start).toBe(7.5);
  expect((await open({ sura: 3, page: 60, goesOn: true }))[0].start).toBeGreaterThan(8);

  expect((await open({ sura: 114 }))[1].goOn()).toBe(false);
});

test("a look at the beginning of what is read leaves its place, and who asks for a verse is there", async () => {
  await open({ sura: 2, place: 100.5 });
  expect((await open({ sura: 2 }))[0].start).toBe(0);
  expect(readQuranLastSeen()?.place).toBe(100.5);
  await open({ sura: 2, verse: 255 });
  expect(readQuranLastSeen()?.place).toBe(255);
  await open({ sura: 3 });
  expect(readQuranLastSeen()?.place).toBe(0);
});

test.each([{}, { sura: 115 }, { page: 0 }, { juz: 1.5 }, { hezb: "1; DROP TABLE verse" }])(
  "there is no place %o",
  (values) => {
    expect(() => new QuranReaderHolder(values as QuranReaderArguments)).toThrow();
  },
);
