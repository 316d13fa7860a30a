import { expect, test } from "vitest";
import { formatCountdownClock } from "./format_countdown_clock";

test.each([
  [0, "00:00"],
  [7, "00:07"],
  [65, "1:05"],
  [120, "2:00"],
  [3905, "01:5:05"],
  [36_000, "10:0:00"],
])("%i seconds read %s", (seconds, clock) => {
  expect(formatCountdownClock(seconds)).toBe(clock);
});
