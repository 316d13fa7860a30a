import { type CalendarDate, convertDateToCalendarSystem } from "./calendar_date";
import {
  convertCalendarDateToDateTime,
  convertIranianDateToDateTime,
  dateTimeToDefaultCalendar,
} from "./calendar_date_time";
import { defaultCalendarForLanguage } from "./calendar_system";
import { parseCalendarDateText } from "./parse_calendar_date";
import { relativeTimeText } from "./relative_time_text";

/** A date as the records of the server carry it. */
export interface ServerDateObject {
  /** In the user's calendar. */
  readonly calendarDate: CalendarDate;
  readonly dateTime: Date;
}

/** In a date below this year the server has put a solar date where a Gregorian one belongs. */
const firstGregorianYear = 1500;

/**
 * Reads a date of the server; null when there is none, or none that can be read. It is taken where the user is: right
 * for mere days, and for what he has set himself.
 */
export function serverDateObjectFromJsonOrNull(json: unknown): ServerDateObject | null {
  if (typeof json !== "object" || json === null) return null;
  const map = json as Readonly<Record<string, unknown>>;
  const isSolar = (map.jalali_date ?? map.jalali_time ?? null) !== null;
  const dateText = isSolar ? map.jalali_date : map.date;
  const time = isSolar ? map.jalali_time : map.time;
  if (typeof dateText !== "string" || typeof time !== "string") return null;
  const timeText = time.split(":").length === 2 ? `${time}:00` : time;

  const date = readDate(`${dateText} ${timeText}`, isSolar);
  if (date === null) return null;
  const calendarDate = convertDateToCalendarSystem(date, defaultCalendarForLanguage());
  return { calendarDate, dateTime: convertCalendarDateToDateTime(date) };
}

/** Reads when something happens. The server writes that by the clocks of Iran, and the user may live elsewhere. */
export function serverMomentFromJsonOrNull(json: unknown): ServerDateObject | null {
  const date = serverDateObjectFromJsonOrNull(json);
  if (date === null) return null;
  const dateTime = convertIranianDateToDateTime(date.calendarDate);
  return { calendarDate: dateTimeToDefaultCalendar(dateTime), dateTime };
}

/**
 * When something was written. The service's clock may be ahead of the phone's, yet nothing was written in the future.
 */
export function pastDateFromJson(json: unknown): CalendarDate | undefined {
  const date = serverMomentFromJsonOrNull(json);
  if (!date) return undefined;
  const justNow = Date.now() - 1000;
  return date.dateTime.getTime() > justNow ? dateTimeToDefaultCalendar(new Date(justNow)) : date.calendarDate;
}

/** How long ago something was written, in words. */
export function ageTextFromJson(json: unknown): string | undefined {
  const date = pastDateFromJson(json);
  return date && relativeTimeText(date);
}

function readDate(text: string, isSolar: boolean): CalendarDate | null {
  if (isSolar) return parseCalendarDateText("Shamsi", text, "yyyy-MM-dd HH:mm:ss");
  const pattern = "yyyy/MM/dd HH:mm:ss";
  const date = parseCalendarDateText("Gregorian", text, pattern);
  return date && date.year < firstGregorianYear ? parseCalendarDateText("Shamsi", text, pattern) : date;
}
