import { type CalendarDate, julianDayOfCalendarDate } from "../../../dates/calendar_date";
import { isLunar } from "../../../dates/calendar_system";
import { compareCalendarDays } from "../../../dates/compare_calendar_dates";
import { addMonthsToMonthYear, moveCalendarDateToMonth } from "../../../dates/month_year";
import { text } from "../../../l10n/texts";

/** How long after a day a later one of its calendar comes: in days in a lunar one, else as an age is told. */
export function distanceText(start: CalendarDate, end: CalendarDate): string {
  const months = isLunar(start.system) ? 0 : fullMonthsBetween(start, end);
  const parts = [
    [Math.floor(months / 12), "year", "years"],
    [months % 12, "month", "months"],
    [julianDayOfCalendarDate(end) - julianDayOfCalendarDate(monthsLater(start, months)), "day", "days"],
  ] as const;
  return parts
    .filter(([count]) => count > 0)
    .map(([count, one, several]) => `${count} ${text(count === 1 ? one : several)}`)
    .join(` ${text("and")} `);
}

/** A month is full on the day on which it began, or on the last day of a month that is too short for it. */
function fullMonthsBetween(start: CalendarDate, end: CalendarDate): number {
  const months = 12 * (end.year - start.year) + end.month - start.month;
  return compareCalendarDays(monthsLater(start, months), end) > 0 ? months - 1 : months;
}

const monthsLater = (date: CalendarDate, months: number): CalendarDate =>
  moveCalendarDateToMonth(date, addMonthsToMonthYear(date, months));
