import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { startTestSession } from "../../../../service/start_test_session";
import { initCalendarDate } from "../../../dates/calendar_date";
import { newRepeatRule, type RepeatRule, repeatRuleFromText, repeatRuleToText } from "../records/repeat_rule";
import { nextReminderTime } from "./next_reminder_time";

const at = (month: number, day: number, hour: number, year = 2026) =>
  new Date(year, month - 1, day, hour).getTime();

// A Wednesday, the 14th of Mordad 1405.
const now = at(8, 5, 9);

beforeEach(async () => {
  vi.useFakeTimers({ now, toFake: ["Date"] });
  await startTestSession({ NOTIFICATION_MANAGER_7_COUNT_REPEAT: 3 });
});

afterEach(() => {
  vi.useRealTimers();
});

const weekly = (...weekdays: number[]): Partial<RepeatRule> => ({ mode: "weekly", weekdays });
const upTo = (times: number): Partial<RepeatRule> => ({ end: "repeatNumber", times });
const until = (day: number, hour: number): Partial<RepeatRule> => ({
  end: "endDate",
  endsAt: initCalendarDate("Gregorian", 2026, 8, day, { hour }),
});

test.each<[string, number, Partial<RepeatRule> | undefined, number | undefined, number?]>([
  ["once, ahead", at(8, 6, 8), undefined, at(8, 6, 8)],
  ["once, over", at(8, 4, 8), undefined, undefined],
  ["daily, later today", at(7, 1, 18), {}, at(8, 5, 18)],
  ["daily, tomorrow", at(7, 1, 8), {}, at(8, 6, 8)],
  ["daily from next month on", at(9, 1, 8), {}, at(9, 1, 8)],
  ["weekly, the nearest day first", at(7, 1, 8), weekly(6, 5), at(8, 6, 8)],
  ["weekly, today next week", at(7, 1, 8), weekly(4), at(8, 12, 8)],
  ["the last moment counts", at(7, 1, 8), until(6, 8), at(8, 6, 8)],
  ["a next time after the end is none", at(7, 1, 8), until(6, 7), undefined],
  ["the third of three times", at(8, 4, 10), upTo(3), at(8, 5, 10)],
  ["after three times, the app closed or not", at(8, 3, 8), upTo(3), undefined],
  ["an earlier version has counted to three", at(8, 5, 8), upTo(3), undefined, 7],
  ["monthly, on the same solar day", at(6, 5, 8), { mode: "monthly" }, at(8, 6, 8)],
  ["yearly, this year's day has passed", at(6, 5, 8, 2024), { mode: "yearly" }, undefined],
  ["yearly, in its first year", at(6, 5, 8), { mode: "yearly" }, at(6, 5, 8, 2027)],
])("%s", (_, reminderTime, rule, expected, id = 1) => {
  const next = nextReminderTime({ id, reminderTime, rule: rule && { ...newRepeatRule, ...rule } });
  expect(next && new Date(next)).toEqual(expected && new Date(expected));
});

test("a rule is stored and read back; a damaged one is none", () => {
  const rule: RepeatRule = { ...newRepeatRule, ...weekly(0, 6), ...until(9, 7), times: undefined };
  expect(repeatRuleFromText(repeatRuleToText(rule))).toEqual(rule);
  for (const text of ["{", "[]", '{"repeatMode":9}', '{"repeatMode":3}', null]) {
    expect(repeatRuleFromText(text)).toBeUndefined();
  }
});
