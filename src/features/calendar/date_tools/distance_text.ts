import { type CalendarDate, julianDayOfCalendarDate } from "../../../dates/calendar_date";
import { isLunar } from "../../../dates/calendar_system";
import { formatYearMonthDaySpan, yearMonthDaySpanFromDays } from "../../../dates/year_month_day_span";
import { text } from "../../../l10n/texts";

/** How far two days of one calendar lie apart: in days in a lunar one, else in years, months and days. */
export function distanceText(start: CalendarDate, end: CalendarDate): string {
  const days = Math.abs(julianDayOfCalendarDate(end) - julianDayOfCalendarDate(start));
  if (days === 0) return text("no_gap");
  return isLunar(start.system)
    ? `${days} ${text("days")}`
    : formatYearMonthDaySpan(yearMonthDaySpanFromDays(days));
}
