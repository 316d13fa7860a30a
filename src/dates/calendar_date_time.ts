import { type CalendarDate, calendarDateOfJulianDay, julianDayOfCalendarDate } from "./calendar_date";
import { type CalendarSystem, defaultCalendarForLanguage } from "./calendar_system";

const millisecondsPerDay = 86_400_000;
const julianDayOfEpoch = 2440588;

/**
 * The moment that a date stands for where the user is. A time of day that the clock skips gives the moment
 * as much later.
 */
export function convertCalendarDateToDateTime(date: CalendarDate): Date {
  const day = new Date((julianDayOfCalendarDate(date) - julianDayOfEpoch) * millisecondsPerDay);
  const parts = [day.getUTCFullYear(), day.getUTCMonth(), day.getUTCDate()] as const;
  const dateTime = new Date(...parts, date.hour, date.minute, date.second, date.millisecond);
  // The constructor takes the years 0 to 99 for those from 1900 on.
  if (parts[0] < 100) dateTime.setFullYear(...parts);
  return dateTime;
}

let iranianZone: Intl.DateTimeFormat | undefined;

/** The moment that a date stands for in Iran, which had summer time until 2022. */
export function convertIranianDateToDateTime(date: CalendarDate): Date {
  const day = new Date((julianDayOfCalendarDate(date) - julianDayOfEpoch) * millisecondsPerDay);
  const time = day.setUTCHours(date.hour, date.minute, date.second, date.millisecond);
  const [inWinter, inSummer] = [time - 3.5 * 3_600_000, time - 4.5 * 3_600_000];
  iranianZone ??= new Intl.DateTimeFormat("en", { timeZone: "Asia/Tehran", timeZoneName: "longOffset" });
  return new Date(iranianZone.format(inSummer).endsWith("+04:30") ? inSummer : inWinter);
}

export function calendarDateEpochMilliseconds(date: CalendarDate): number {
  return convertCalendarDateToDateTime(date).getTime();
}

/** The number of the day on which a moment falls where the user is. */
export function julianDayOfDateTime(dateTime: Date): number {
  const day = new Date(0);
  day.setUTCFullYear(dateTime.getFullYear(), dateTime.getMonth(), dateTime.getDate());
  return day.getTime() / millisecondsPerDay + julianDayOfEpoch;
}

/** The day and the time of day that a moment has where the user is. */
export function dateTimeToCalendarSystem(system: CalendarSystem, dateTime: Date): CalendarDate {
  return calendarDateOfJulianDay(system, julianDayOfDateTime(dateTime), {
    hour: dateTime.getHours(),
    minute: dateTime.getMinutes(),
    second: dateTime.getSeconds(),
    millisecond: dateTime.getMilliseconds(),
  });
}

export function dateTimeToDefaultCalendar(dateTime: Date): CalendarDate {
  return dateTimeToCalendarSystem(defaultCalendarForLanguage(), dateTime);
}

/** The present moment. */
export function todayInCalendarSystem(system: CalendarSystem): CalendarDate {
  return dateTimeToCalendarSystem(system, new Date());
}

/** The present moment in the calendar of the app's language. */
export function todayInUserCalendar(): CalendarDate {
  return todayInCalendarSystem(defaultCalendarForLanguage());
}
