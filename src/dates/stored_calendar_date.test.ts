import { expect, it } from "vitest";
import { initCalendarDate } from "./calendar_date";
import { calendarDateFromJson, calendarDateToJson } from "./stored_calendar_date";
import { reminderWeekdayToDateTimeWeekday, weekdayEntries, weeklyEntryWeekday } from "./weekdays";

it.each([
  ["Shamsi", 0, "Shamsi"],
  ["Hijri", 1, "Hijri"],
  ["IslamicHijri", 1, "Hijri"],
  ["Gregorian", 3, "Gregorian"],
] as const)("stores a date of the calendar %s as type %d", (system, type, readAs) => {
  const json = calendarDateToJson(initCalendarDate(system, 1445, 9, 1));
  expect(json).toEqual({ type, year: 1445, month: 9, day: 1 });
  expect(calendarDateFromJson(json)).toEqual(initCalendarDate(readAs, 1445, 9, 1));
});

it.each([null, {}, { type: 4, year: 1445, month: 9, day: 1 }, { type: 1, year: "1445", month: 9, day: 1 }])(
  "reads no date from %j",
  (json) => {
    expect(calendarDateFromJson(json)).toBeNull();
  },
);

it("turns the stored week days, from Saturday on, into those of a moment", () => {
  const fromSaturday = [6, 7, 1, 2, 3, 4, 5];
  expect([0, 1, 2, 3, 4, 5, 6].map(reminderWeekdayToDateTimeWeekday)).toEqual(fromSaturday);
  expect([0, 6, 7].map(weeklyEntryWeekday)).toEqual([6, 5, null]);
  expect(weekdayEntries().map(({ weekday }) => weekday)).toEqual(fromSaturday);
});
