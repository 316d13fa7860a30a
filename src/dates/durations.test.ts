import { expect, it } from "vitest";
import { formatDurationClockText } from "./duration_clock_text";
import { formatYearMonthDaySpan, yearMonthDaySpanFromDays } from "./year_month_day_span";

it.each([
  [0, "00:00", "0:00"],
  [65.9, "01:05", "1:05"],
  [3725, "01:02:05", "62:05"],
  [36_000, "10:00:00", "600:00"],
  [-5, "00:00", "0:00"],
  [Number.NaN, "00:00", "0:00"],
])("shows %d seconds on a clock", (seconds, clock, totalMinutes) => {
  expect(formatDurationClockText(seconds * 1000)).toBe(clock);
  expect(formatDurationClockText(seconds * 1000, true)).toBe(totalMinutes);
});

it.each([
  [0, "بدون فاصله"],
  [1, "1 روز"],
  [29, "29 روز"],
  [30, "1 ماه"],
  [31, "1 ماه و 1 روز"],
  [364, "11 ماه و 29 روز"],
  [365, "1 سال"],
  [-1000, "2 سال و 8 ماه و 26 روز"],
])("tells the span of %d days", (days, text) => {
  expect(formatYearMonthDaySpan(yearMonthDaySpanFromDays(days))).toBe(text);
});
