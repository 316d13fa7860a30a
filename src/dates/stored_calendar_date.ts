import { type CalendarDate, initCalendarDate } from "./calendar_date";
import { calendarSystems } from "./calendar_system";

/** The form in which records store a day: the number of its calendar, and the day as that calendar names it. */
export interface StoredCalendarDate {
  readonly type: number;
  readonly year: number;
  readonly month: number;
  readonly day: number;
}

export function calendarDateToJson({ system, year, month, day }: CalendarDate): StoredCalendarDate {
  // Both lunar calendars are stored as the official one.
  return { type: calendarSystems.indexOf(system === "IslamicHijri" ? "Hijri" : system), year, month, day };
}

/** Reads a stored day; null when it can't be one. */
export function calendarDateFromJson(json: unknown): CalendarDate | null {
  if (typeof json !== "object" || json === null) return null;
  const { type, year, month, day } = json as Partial<Record<keyof StoredCalendarDate, unknown>>;
  const system = calendarSystems[type as number];
  if (system === undefined || ![year, month, day].every(Number.isInteger)) return null;
  return (month as number) >= 1 && (month as number) <= 12
    ? initCalendarDate(system, year as number, month as number, day as number)
    : null;
}
