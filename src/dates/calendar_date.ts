import type { CalendarSystem } from "./calendar_system";
import { calendars } from "./calendars";
import type { ClockTime } from "./clock_time";
import type { DateParts } from "./date_parts";

interface TimeOfDay extends ClockTime {
  readonly millisecond: number;
}

/** A day and a time of day, as a calendar names them, where the user is. */
export interface CalendarDate extends DateParts, TimeOfDay {
  readonly system: CalendarSystem;
}

export function initCalendarDate(
  system: CalendarSystem,
  year: number,
  month: number,
  day: number,
  time: Partial<TimeOfDay> = {},
): CalendarDate {
  const { hour = 0, minute = 0, second = 0, millisecond = 0 } = time;
  return { system, year, month, day, hour, minute, second, millisecond };
}

/** The number of the date's day in the row of all days, the same in every calendar: 2451545 for 2000-01-01. */
export function julianDayOfCalendarDate(date: CalendarDate): number {
  return calendars[date.system].toJulianDay(date.year, date.month, date.day);
}

/** The date of a day in a calendar, at the time of day of another date. */
export function calendarDateOfJulianDay(
  system: CalendarSystem,
  julianDay: number,
  time: TimeOfDay,
): CalendarDate {
  const { year, month, day } = calendars[system].fromJulianDay(julianDay);
  return initCalendarDate(system, year, month, day, time);
}

/** The same day and time of day in another calendar. */
export function convertDateToCalendarSystem(date: CalendarDate, system: CalendarSystem): CalendarDate {
  return date.system === system ? date : calendarDateOfJulianDay(system, julianDayOfCalendarDate(date), date);
}
