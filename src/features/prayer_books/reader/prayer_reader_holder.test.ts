import { beforeEach, expect, test } from "vitest";
import { openTestDatabases } from "../../../../service/open_test_databases";
import { startTestSession } from "../../../../service/start_test_session";
import { readPageViewType, writePageViewType } from "../../../ui/reader/page_view_type";
import type { PrayerKind } from "../records/prayer_kind";
import { listPrayerLastSeenRecords, savePrayerPlace } from "../records/prayer_last_seen";
import type { PrayerRow } from "../records/prayer_text";
import { type PrayerReaderArguments, PrayerReaderHolder } from "./prayer_reader_holder";
import { splitIntoPages } from "./split_into_pages";

beforeEach(async () => {
  await startTestSession();
  await openTestDatabases();
});

async function open(kind: PrayerKind, args: PrayerReaderArguments) {
  const holder = new PrayerReaderHolder(kind, args);
  await holder.load();
  if (holder.state.status !== "success") throw new Error(JSON.stringify(holder.state));
  return holder.state.data;
}

test("a text opens at its beginning, where it was left, or at a passage, and a mere look loses no place", async () => {
  expect((await open("mafatih", { id: 36 })).start).toBe(0);
  await expect.poll(listPrayerLastSeenRecords).toHaveLength(1);
  await savePrayerPlace("mafatih", 36, 7.5);
  expect((await open("mafatih", { id: 36, passage: 5 })).start).toBe(0);
  expect((await open("mafatih", { id: 36, goesOn: true })).start).toBe(7.5);

  // An instruction stands before it.
  const { rows, start } = await open("mafatih", { id: 36, passage: 36_003 });
  expect([start, rows[start]!.id]).toEqual([3, 36_003]);
});

test("a passage that is asked for is shown in one text, an unknown one changes nothing", async () => {
  await writePageViewType("PRAYER_PAGE_VIEW_TYPE", "PageByPage");
  await open("pray", { id: 36, passage: 5 });
  await open("sahifehKamel", { id: 203, passage: 203_002 });
  expect(readPageViewType("PRAYER_PAGE_VIEW_TYPE")).toBe("PageByPage");
  await open("pray", { id: 36, passage: 36_002 });
  expect(readPageViewType("PRAYER_PAGE_VIEW_TYPE")).toBe("Scrollable");
});

test.each([
  ["weights 1 to 25 under a head", [0, ...Array.from({ length: 25 }, (_, place) => place + 1)], [11, 10, 5]],
  ["fewer than a page", [1, 2, 3, 4, 5, 6, 7], [7]],
  ["nothing but three without a place", [0, 0, 0], [3]],
  ["ten", Array.from({ length: 10 }, (_, place) => place + 1), [10]],
])("%s lie on pages of %o", (_name, weights, pages) => {
  const rows = weights.map((weight) => ({ weight }) as PrayerRow);
  expect(splitIntoPages(rows).map(({ length }) => length)).toEqual(pages);
});
