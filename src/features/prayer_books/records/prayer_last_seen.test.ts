import { beforeEach, expect, test } from "vitest";
import { openTestDatabases } from "../../../../service/open_test_databases";
import { startTestSession } from "../../../../service/start_test_session";
import type { PrayerKind } from "./prayer_kind";
import {
  findPrayerPlace,
  listPrayerLastSeenRecords,
  savePrayerLastSeen,
  savePrayerPlace,
} from "./prayer_last_seen";

beforeEach(async () => {
  await startTestSession();
  await openTestDatabases();
});

const open = (kind: PrayerKind, id: number, place = 0) =>
  savePrayerLastSeen({ kind, id, title: `متن ${id}`, place });
const listed = async () => (await listPrayerLastSeenRecords()).map(({ kind, id }) => `${kind} ${id}`);

test("each text is listed once, the last opened first, and only the last ten", async () => {
  for (const id of [1, 2, 1]) await open("pray", id);
  await open("mafatih", 1);
  expect(await listed()).toEqual(["mafatih 1", "pray 1", "pray 2"]);
  for (let id = 10; id < 19; id++) await open("sahifehKamel", id);
  expect(await listed()).toHaveLength(10);
  expect((await listed()).at(-1)).toBe("mafatih 1");
});

test("leaving a text remembers its place without making it the newest", async () => {
  await open("nahjol", 1);
  await open("nahjol", 2, 3.5);
  await savePrayerPlace("nahjol", 1, 12.25);
  expect(await listed()).toEqual(["nahjol 2", "nahjol 1"]);
  expect(await findPrayerPlace("nahjol", 1)).toBe(12.25);
  expect(await findPrayerPlace("nahjol", 2)).toBe(3.5);
  expect(await findPrayerPlace("sahifeh", 1)).toBeUndefined();
});
