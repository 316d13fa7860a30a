import type { CalendarDate } from "./calendar_date";
import { dateTimeToCalendarSystem } from "./calendar_date_time";
import type { DateParts } from "./date_parts";

/** 1 when the first day is the later one, -1 when it is the earlier one, else 0; both of one calendar. */
export function compareCalendarDays(day: DateParts, other: DateParts): number {
  return Math.sign(day.year - other.year || day.month - other.month || day.day - other.day);
}

/** As `compareCalendarDays`, with the time of day down to the second. A moment is taken where the user is. */
export function compareCalendarDates(date: CalendarDate, other: CalendarDate | Date): number {
  const second = other instanceof Date ? dateTimeToCalendarSystem(date.system, other) : other;
  return (
    compareCalendarDays(date, second) ||
    Math.sign(date.hour - second.hour || date.minute - second.minute || date.second - second.second)
  );
}
