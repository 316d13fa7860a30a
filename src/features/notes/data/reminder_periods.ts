import { calendarDateEpochMilliseconds, todayInCalendarSystem } from "../../../dates/calendar_date_time";
import { addMonthsToMonthYear } from "../../../dates/month_year";
import { text } from "../../../l10n/texts";
import type { Reminder } from "../records/reminder";
import { nextReminderTime } from "./next_reminder_time";

export const reminderPeriods = ["today", "week", "month", "all"] as const;
export type ReminderPeriod = (typeof reminderPeriods)[number];

export const periodLabel = (period: ReminderPeriod): string =>
  ({ today: text("today"), week: text("this_week"), month: text("this_month"), all: text("all") })[period];

export interface TimedReminder extends Reminder {
  /** When it comes next, or came in the period that it is shown for; nothing when it is over. */
  readonly time?: number;
}

export const addNextTimes = (reminders: readonly Reminder[]): TimedReminder[] => {
  const now = Date.now();
  return reminders.map((reminder) => ({ ...reminder, time: nextReminderTime(reminder, now) }));
};

/** The reminders that come in a period, the nearest first, and those of it that are over, the latest first. */
export function remindersOfPeriod(reminders: readonly TimedReminder[], period: ReminderPeriod) {
  const [start, end] = boundsOf(period);
  const isInside = (time: number | undefined): time is number =>
    time !== undefined && time >= start && time <= end;
  const upcoming = reminders.filter(({ time }) => isInside(time));
  const past = reminders
    .filter(({ time }) => !isInside(time))
    .map((reminder) => ({ ...reminder, time: nextReminderTime(reminder, start - 1) }))
    .filter(({ time }) => isInside(time));
  return {
    upcoming: upcoming.sort((one, other) => one.time! - other.time!),
    past: past.sort((one, other) => other.time! - one.time!),
  };
}

/** The first and the last moment. Midnight after today counts as today too. */
function boundsOf(period: ReminderPeriod): [start: number, end: number] {
  const now = new Date();
  const dayFromToday = (days: number) =>
    new Date(now.getFullYear(), now.getMonth(), now.getDate() + days).getTime();
  if (period === "today") return [dayFromToday(0), dayFromToday(1)];
  if (period === "week") {
    const daysSinceSaturday = (now.getDay() + 1) % 7;
    return [dayFromToday(-daysSinceSaturday), dayFromToday(7 - daysSinceSaturday) - 1];
  }
  if (period === "month") {
    const today = todayInCalendarSystem("Shamsi");
    const first = { ...today, day: 1, hour: 0, minute: 0, second: 0, millisecond: 0 };
    const next = { ...first, ...addMonthsToMonthYear(first, 1) };
    return [calendarDateEpochMilliseconds(first), calendarDateEpochMilliseconds(next) - 1];
  }
  return [Number.NEGATIVE_INFINITY, Number.POSITIVE_INFINITY];
}
