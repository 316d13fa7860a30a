import { afterEach, expect, it } from "vitest";
import { loadLanguage } from "../l10n/language";
import { parseCalendarOccasions, placeOccasionsInYear } from "./calendar_occasion";

afterEach(() => loadLanguage("fa"));

/** The days on which an occasion falls in a year of the user's calendar. */
function daysOf(type: string, month: number, day: number, year: number): string[] {
  const row = { id: 1, type, month, day, name: "x", isHoliday: 1, isCouples: 0, eventId: 1 };
  return placeOccasionsInYear(parseCalendarOccasions([row]), year).map(
    ({ date }) => `${date.system} ${date.year}-${date.month}-${date.day}`,
  );
}

it.each<[string, Parameters<typeof daysOf>, string[]]>([
  ["the solar new year", ["Shamsi", 1, 1, 1403], ["Shamsi 1403-1-1"]],
  ["1 January, late in the solar year", ["Gregorian", 1, 1, 1403], ["Shamsi 1403-10-12"]],
  [
    "a lunar day that falls twice in the year",
    ["Hijri", 9, 21, 1404],
    ["Shamsi 1404-1-1", "Shamsi 1404-12-20"],
  ],
  ["the last day of a month that is shorter this time", ["Shamsi", 12, 30, 1402], ["Shamsi 1402-12-29"]],
])("places %s", (_name, occasion, days) => {
  expect(daysOf(...occasion)).toEqual(days);
});

it("leaves out a solar day that the lunar year skips", async () => {
  await loadLanguage("ar");
  const years = [1440, 1441, 1442].map((year) => daysOf("Shamsi", 5, 30, year));
  expect(years).toEqual([["Hijri 1440-12-19"], [], ["Hijri 1442-1-1"]]);
});

it("sorts the occasions by day, and leaves out rows that name none", () => {
  const row = { id: 1, type: "Shamsi", month: 5, day: 1, name: "x", isHoliday: 0 };
  const rows = [
    row,
    { ...row, id: 2, month: 2 },
    { ...row, id: 3, type: "Lunar" },
    { ...row, id: 4, month: 13 },
  ];
  const placed = placeOccasionsInYear(parseCalendarOccasions(rows), 1403);
  expect(placed.map(({ id, isHoliday }) => [id, isHoliday])).toEqual([
    [2, false],
    [1, false],
  ]);
});
