import { type CalendarDate, calendarDateOfJulianDay, julianDayOfCalendarDate } from "./calendar_date";
import { convertCalendarDateToDateTime, dateTimeToCalendarSystem } from "./calendar_date_time";
import type { ClockTime } from "./clock_time";

const millisecondsPerDay = 86_400_000;
const secondsPerDay = 86_400;

export function addDaysToCalendarDate(date: CalendarDate, days: number): CalendarDate {
  return calendarDateOfJulianDay(date.system, julianDayOfCalendarDate(date) + days, date);
}

/**
 * Whole days keep the time of day, also when the clock is changed in between; what is left of the duration
 * is time as it passes.
 */
export function addDurationToCalendarDate(date: CalendarDate, milliseconds: number): CalendarDate {
  const days = Math.trunc(milliseconds / millisecondsPerDay);
  const moved = addDaysToCalendarDate(date, days);
  const rest = milliseconds - days * millisecondsPerDay;
  if (rest === 0) return moved;
  const dateTime = new Date(convertCalendarDateToDateTime(moved).getTime() + rest);
  return dateTimeToCalendarSystem(date.system, dateTime);
}

/** The date with its clock put forward by a time of day. */
export function addClockTimeToCalendarDate(date: CalendarDate, time: ClockTime): CalendarDate {
  const seconds =
    3600 * (date.hour + time.hour) + 60 * (date.minute + time.minute) + date.second + time.second;
  return {
    ...addDaysToCalendarDate(date, Math.floor(seconds / secondsPerDay)),
    hour: Math.floor(seconds / 3600) % 24,
    minute: Math.floor(seconds / 60) % 60,
    second: seconds % 60,
  };
}
