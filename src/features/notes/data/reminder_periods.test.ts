import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { startTestSession } from "../../../../service/start_test_session";
import type { Reminder } from "../records/reminder";
import { newRepeatRule } from "../records/repeat_rule";
import { addNextTimes, reminderPeriods, remindersOfPeriod } from "./reminder_periods";

const at = (month: number, day: number, hour = 0) => new Date(2026, month - 1, day, hour).getTime();

beforeEach(async () => {
  // A Wednesday, the 14th of Mordad, which has 31 days.
  vi.useFakeTimers({ now: at(8, 5, 9), toFake: ["Date"] });
  await startTestSession();
});

afterEach(() => {
  vi.useRealTimers();
});

const reminder = (title: string, reminderTime: number, repeats = false): Reminder => ({
  id: 1,
  title,
  description: null,
  location: null,
  link: null,
  reminderTime,
  color: 3,
  categoryId: null,
  alerts: [],
  repeats,
  rule: repeats ? newRepeatRule : undefined,
});

test("each period has what comes in it and what is over in it", () => {
  const reminders = addNextTimes([
    reminder("this morning", at(8, 5, 8)),
    reminder("daily, next tomorrow", at(8, 5, 7), true),
    reminder("daily, next today", at(7, 1, 18), true),
    reminder("daily, has rung today", at(7, 1, 6), true),
    reminder("midnight", at(8, 6)),
    reminder("Saturday", at(8, 1)),
    reminder("Friday", at(8, 7, 23)),
    reminder("next Saturday", at(8, 8)),
    reminder("last day of the month", at(8, 22, 18)),
    reminder("next month", at(8, 23)),
  ]);
  const titles = Object.fromEntries(
    reminderPeriods.map((period) => {
      const { upcoming, past } = remindersOfPeriod(reminders, period);
      return [period, [upcoming.map(({ title }) => title), past.map(({ title }) => title)]];
    }),
  );
  const today = ["daily, next today", "midnight"];
  const week = [...today, "daily, has rung today", "daily, next tomorrow", "Friday"];
  const month = [...week, "next Saturday", "last day of the month"];
  expect(titles).toEqual({
    today: [today, ["this morning", "daily, next tomorrow", "daily, has rung today"]],
    week: [week, ["this morning", "Saturday"]],
    month: [month, ["this morning", "Saturday"]],
    all: [
      [...month, "next month"],
      ["this morning", "Saturday"],
    ],
  });

  // Not tomorrow's time, when it rings again.
  const rung = remindersOfPeriod(reminders, "today").past.find(({ title }) => title.includes("has rung"));
  expect(rung?.time).toBe(at(8, 5, 6));
});
