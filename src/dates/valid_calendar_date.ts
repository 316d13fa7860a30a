import type { CalendarSystem } from "./calendar_system";
import { calendars } from "./calendars";

/** Whether a calendar has such a day. */
export function isValidDatePartsInCalendar(
  system: CalendarSystem,
  year: number,
  month: number,
  day: number,
): boolean {
  return (
    year >= 1 && month >= 1 && month <= 12 && day >= 1 && day <= calendars[system].daysInMonth(year, month)
  );
}
