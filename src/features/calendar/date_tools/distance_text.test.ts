import { expect, it } from "vitest";
import { initCalendarDate } from "../../../dates/calendar_date";
import type { CalendarSystem } from "../../../dates/calendar_system";
import { distanceText } from "./distance_text";

type Day = [year: number, month: number, day: number];

it.each<[CalendarSystem, Day, Day, string]>([
  ["Shamsi", [1405, 1, 1], [1405, 1, 2], "1 روز"],
  ["Shamsi", [1405, 1, 1], [1405, 7, 1], "6 ماه"],
  ["Shamsi", [1387, 10, 20], [1405, 10, 19], "17 سال و 11 ماه و 29 روز"],
  ["Shamsi", [1387, 10, 20], [1405, 10, 20], "18 سال"],
  ["Shamsi", [1405, 6, 31], [1405, 7, 30], "1 ماه"],
  ["Shamsi", [1405, 6, 31], [1405, 8, 1], "1 ماه و 1 روز"],
  ["Shamsi", [1403, 12, 30], [1404, 12, 29], "1 سال"],
  ["Gregorian", [2024, 2, 29], [2025, 3, 1], "1 سال و 1 روز"],
  ["Hijri", [1440, 1, 1], [1441, 1, 1], "355 روز"],
])("in the calendar %s, %j and %j lie so far apart", (system, start, end, distance) => {
  expect(distanceText(initCalendarDate(system, ...start), initCalendarDate(system, ...end))).toBe(distance);
});
