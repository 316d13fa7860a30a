import { type CalendarDate, initCalendarDate } from "./calendar_date";
import type { CalendarSystem } from "./calendar_system";
import { isValidDatePartsInCalendar } from "./valid_calendar_date";

/** A day as it stands in a form, where day, month and year need not name a real day yet. */
export interface DateEntry {
  readonly system: CalendarSystem;
  /** Absent while its box is empty. */
  readonly year?: number;
  readonly month: number;
  readonly day: number;
}

export const dateEntryOf = ({ system, year, month, day }: CalendarDate): DateEntry => ({
  system,
  year,
  month,
  day,
});

/** The day that the entry names, if there is such a day. */
export function dateOfEntry({ system, year, month, day }: DateEntry): CalendarDate | undefined {
  if (year === undefined || !isValidDatePartsInCalendar(system, year, month, day)) return undefined;
  return initCalendarDate(system, year, month, day);
}

/** As `dateOfEntry`, with the first day of a month that has no such day. */
export const nearestDateOfEntry = (entry: DateEntry): CalendarDate | undefined =>
  dateOfEntry(entry) ?? dateOfEntry({ ...entry, day: 1 });
