import type { CalendarDate } from "./calendar_date";
import { calendars } from "./calendars";

export interface MonthYear {
  readonly month: number;
  readonly year: number;
}

export function addMonthsToMonthYear({ month, year }: MonthYear, months = 0): MonthYear {
  const total = 12 * year + month - 1 + months;
  return { month: (((total % 12) + 12) % 12) + 1, year: Math.floor(total / 12) };
}

/** The same day of another month, or the month's last day when it is shorter. */
export function moveCalendarDateToMonth(date: CalendarDate, { month, year }: MonthYear): CalendarDate {
  const day = Math.min(date.day, calendars[date.system].daysInMonth(year, month));
  return { ...date, year, month, day };
}
