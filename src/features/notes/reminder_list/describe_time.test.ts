import { afterEach, expect, test, vi } from "vitest";
import type { ReminderPeriod } from "../data/reminder_periods";
import { describeTime } from "./describe_time";

afterEach(() => void vi.useRealTimers());

const today = new Date(2027, 2, 20, 8).getTime();
const newYear = new Date(2027, 2, 21, 8).getTime();

test.each<[string, number, number | undefined, ReminderPeriod, string]>([
  ["of this year", today, undefined, "all", "29 اسفند 08:00"],
  ["of another year", newYear, undefined, "week", "1 فروردین 1406 08:00"],
  ["that comes again in another year", today, newYear, "all", "تکرار در 1 فروردین 1406 08:00"],
  ["that comes again this week", today, newYear, "week", "تکرار در یکشنبه 08:00"],
])("a reminder %s tells its time", (_, reminderTime, time, period, line) => {
  vi.useFakeTimers({ now: today, toFake: ["Date"] });
  expect(describeTime({ reminderTime, time }, period)).toBe(line);
});
