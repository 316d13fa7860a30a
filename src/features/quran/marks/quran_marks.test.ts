import { beforeEach, expect, test } from "vitest";
import { openTestDatabases } from "../../../../service/open_test_databases";
import { startTestSession } from "../../../../service/start_test_session";
import { openApplicationDatabase } from "../../../core/database/open_databases";
import { type QuranMark, QuranMarks } from "./quran_marks";

beforeEach(async () => {
  await startTestSession();
  await openTestDatabases();
});

async function openMarks(): Promise<QuranMarks> {
  const marks = new QuranMarks();
  await marks.load();
  return marks;
}

const sura = (number: number): QuranMark => ({ kind: "sura", number });

test("each kind has its own marks, newest first, and keeps them", async () => {
  const marks = await openMarks();
  for (const number of [5, 2, 7]) await marks.toggle(sura(number));
  for (const kind of ["juz", "hezb", "page", "verse"] as const) await marks.toggle({ kind, number: 5 });
  await marks.toggle(sura(2));
  await marks.toggle(sura(2));
  await marks.toggle({ kind: "juz", number: 5 });

  for (const { state } of [marks, await openMarks()]) {
    expect([...state.sura]).toEqual([2, 7, 5]);
    expect([state.juz.size, state.hezb.size, state.page.size, state.verse.size]).toEqual([0, 1, 1, 1]);
  }
});

test("two windows that mark the same verse leave one mark", async () => {
  const verse: QuranMark = { kind: "verse", number: 255 };
  await Promise.all([await openMarks(), await openMarks()].map((marks) => marks.toggle(verse)));
  const database = await openApplicationDatabase();
  expect(await database.query("SELECT verse_id FROM favorite_verse")).toEqual([{ verse_id: 255 }]);
});

test("a tap shows at once: over older marks that are still being read, and until it can't be kept", async () => {
  const marks = await openMarks();
  const reading = marks.load();
  const writing = marks.toggle(sura(3));
  expect(marks.has(sura(3))).toBe(true);
  await Promise.all([reading, writing]);
  expect(marks.has(sura(3))).toBe(true);

  const database = await openApplicationDatabase();
  await database.execute("DROP TABLE favorite_sore");
  await expect(marks.toggle(sura(3))).rejects.toThrow();
  expect(marks.has(sura(3))).toBe(true);
});
