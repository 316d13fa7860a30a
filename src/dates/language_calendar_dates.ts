import { type CalendarDate, convertDateToCalendarSystem } from "./calendar_date";
import { calendarOrderForLanguage } from "./calendar_system";

/** The day in the three calendars in which the app's language shows it, the first one before all. */
export function languageCalendarDates(
  date: CalendarDate,
): readonly [CalendarDate, CalendarDate, CalendarDate] {
  const [first, second, third] = calendarOrderForLanguage();
  return [
    convertDateToCalendarSystem(date, first),
    convertDateToCalendarSystem(date, second),
    convertDateToCalendarSystem(date, third),
  ];
}
