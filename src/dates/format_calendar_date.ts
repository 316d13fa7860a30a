import { text } from "../l10n/first_texts";
import type { CalendarDate } from "./calendar_date";
import {
  calendarDateMonthName,
  calendarDateShortWeekdayName,
  calendarDateWeekdayName,
} from "./calendar_names";

const twoDigits = (value: number) => String(value).padStart(2, "0");

const tokens: Readonly<Record<string, (date: CalendarDate) => string | number>> = {
  // The hour is the odd one out: here the single letter has the leading zero.
  HH: (date) => date.hour,
  H: (date) => twoDigits(date.hour),
  hh: (date) => twoDigits(hourOfTwelve(date)),
  h: hourOfTwelve,
  mm: (date) => twoDigits(date.minute),
  m: (date) => date.minute,
  ss: (date) => twoDigits(date.second),
  s: (date) => date.second,
  a: (date) => (date.hour < 12 ? "AM" : "PM"),
  dd: (date) => twoDigits(date.day),
  d: (date) => date.day,
  yyyy: (date) => date.year,
  yy: (date) => date.year % 100,
  MMMM: calendarDateMonthName,
  MMM: calendarDateMonthName,
  MM: (date) => twoDigits(date.month),
  M: (date) => date.month,
  EEEE: calendarDateWeekdayName,
  EEE: calendarDateShortWeekdayName,
  E: calendarDateShortWeekdayName,
};

const anyToken = new RegExp(Object.keys(tokens).join("|"), "g");

function hourOfTwelve({ hour }: CalendarDate): number {
  return hour % 12 || 12;
}

/**
 * Writes a date by a pattern such as "EEEE d MMMM yyyy H:mm". Every letter of a token counts: a pattern can't
 * hold words.
 */
export function formatCalendarDatePattern(date: CalendarDate, pattern: string): string {
  return pattern.replace(anyToken, (token) => String(tokens[token]!(date)));
}

/** The full date, the word "at" and the time. */
export function formatLongDateTime(date: CalendarDate): string {
  return `${formatCalendarDatePattern(date, "EEEE d MMMM yyyy")} ${text("at")} ${formatCalendarDatePattern(date, "H:mm")}`;
}
