import type { DateParts } from "./date_parts";

/**
 * How a calendar names the days. A day is its Julian day number: whole days in one row, 2451545 for
 * 2000-01-01. A day of the month may lie outside the month: it then names a day before or after it.
 */
export interface Calendar {
  toJulianDay(year: number, month: number, day: number): number;
  fromJulianDay(julianDay: number): DateParts;
  daysInMonth(year: number, month: number): number;
  isLeapYear(year: number): boolean;
}
