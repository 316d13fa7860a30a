import { serviceRegistry } from "../../../core/registry/service_registry";
import { SettingsStore } from "../../../core/settings/settings_store";
import {
  calendarDateEpochMilliseconds,
  convertCalendarDateToDateTime,
  dateTimeToDefaultCalendar,
} from "../../../dates/calendar_date_time";
import { addMonthsToMonthYear, moveCalendarDateToMonth } from "../../../dates/month_year";
import { reminderWeekdayToDateTimeWeekday } from "../../../dates/weekdays";
import { nextNotificationTime } from "../../../platform/notifications/next_notification_time";
import type { Reminder } from "../records/reminder";
import type { RepeatRule } from "../records/repeat_rule";

type Timing = Pick<Reminder, "id" | "reminderTime" | "rule">;

/** The days and times of a daily or weekly rule, as notifications are scheduled by them. */
export function repeatSchedule({ id, reminderTime, rule }: Timing & { rule: RepeatRule }) {
  const first = new Date(reminderTime);
  const times = rule.end === "repeatNumber" ? (rule.times ?? 0) : undefined;
  return {
    secondOfDay: first.getHours() * 3600 + first.getMinutes() * 60 + first.getSeconds(),
    weekdays: rule.mode === "weekly" ? rule.weekdays.map(reminderWeekdayToDateTimeWeekday) : [],
    from: Math.floor(reminderTime / 1000) * 1000,
    until: endOfRule(rule),
    // An earlier version of the app counted how often the reminder had rung.
    times: times !== undefined && readStoredCount(id) >= times ? 0 : times,
  };
}

/** The one answer to when a reminder comes next after a moment; nothing when it is over. */
export function nextReminderTime(reminder: Timing, after = Date.now()): number | undefined {
  const { reminderTime, rule } = reminder;
  if (reminderTime > after) return reminderTime;
  if (!rule) return undefined;
  const schedule = repeatSchedule({ ...reminder, rule });
  if (schedule.times === 0) return undefined;
  if (rule.mode === "daily" || rule.mode === "weekly") return nextNotificationTime(schedule, after);
  const { time, count } =
    rule.mode === "monthly" ? nextMonth(reminderTime, after) : nextYear(reminderTime, after);
  const isOver = time <= after || time > (schedule.until ?? time) || count > (schedule.times ?? count);
  return isOver ? undefined : time;
}

const endOfRule = ({ end, endsAt }: RepeatRule): number | undefined =>
  end === "endDate" && endsAt ? calendarDateEpochMilliseconds(endsAt) : undefined;

const readStoredCount = (id: number): number =>
  serviceRegistry.get(SettingsStore).readNumber(`NOTIFICATION_MANAGER_${id}_COUNT_REPEAT`) ?? 0;

/** On the same day of the month, or on the last one of a shorter month. The first time counts as 1. */
function nextMonth(reminderTime: number, after: number) {
  const first = dateTimeToDefaultCalendar(new Date(reminderTime));
  const present = dateTimeToDefaultCalendar(new Date(after));
  const passed = 12 * (present.year - first.year) + present.month - first.month;
  const timeAfter = (months: number) =>
    convertCalendarDateToDateTime(
      moveCalendarDateToMonth(first, addMonthsToMonthYear(first, months)),
    ).getTime();
  const months = timeAfter(passed) > after ? passed : passed + 1;
  return { time: timeAfter(months), count: months + 1 };
}

/** This year's day, also when it has passed; in the year of the first time, that of the next year. */
function nextYear(reminderTime: number, after: number) {
  const first = dateTimeToDefaultCalendar(new Date(reminderTime));
  const years = Math.max(1, dateTimeToDefaultCalendar(new Date(after)).year - first.year);
  const day = moveCalendarDateToMonth(first, { month: first.month, year: first.year + years });
  return { time: convertCalendarDateToDateTime(day).getTime(), count: years + 1 };
}
