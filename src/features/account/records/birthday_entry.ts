import {
  type CalendarDate,
  convertDateToCalendarSystem,
  initCalendarDate,
} from "../../../dates/calendar_date";
import { todayInUserCalendar } from "../../../dates/calendar_date_time";
import { type CalendarSystem, defaultCalendarForLanguage } from "../../../dates/calendar_system";
import { isValidDatePartsInCalendar } from "../../../dates/valid_calendar_date";

/** A birthday as it stands in a form, where day, month and year need not name a real day yet. */
export interface BirthdayEntry {
  readonly system: CalendarSystem;
  /** Absent while its box is empty. */
  readonly year?: number;
  readonly month: number;
  readonly day: number;
}

export function birthdayEntryOf(birthday: CalendarDate = todayInUserCalendar()): BirthdayEntry {
  const { system, year, month, day } = convertDateToCalendarSystem(birthday, defaultCalendarForLanguage());
  return { system, year, month, day };
}

/** The day that the entry names, if there is such a day. */
export function birthdayOfEntry({ system, year, month, day }: BirthdayEntry): CalendarDate | undefined {
  if (year === undefined || !isValidDatePartsInCalendar(system, year, month, day)) return undefined;
  return initCalendarDate(system, year, month, day);
}
