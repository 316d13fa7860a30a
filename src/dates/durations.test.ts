/*
 * Checks both forms of the clock text for the same length: part seconds are dropped, and a
 * negative length or NaN shows as zero.
 */
import { expect, it } from "vitest";
import { formatDurationClockText } from "./duration_clock_text";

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
