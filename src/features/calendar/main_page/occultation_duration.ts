import type { DateParts } from "../../../dates/date_parts";

/** The day on which the occultation began, in the lunar calendar. */
const beginning: DateParts = { year: 260, month: 3, day: 8 };

// The counter's own lunar calendar: every month has its fixed length.
const isLeapYear = (year: number) => (11 * year + 14) % 30 < 11;
const yearLength = (year: number) => (isLeapYear(year) ? 355 : 354);
const monthLength = (year: number, month: number) =>
  month % 2 === 1 || (month === 12 && isLeapYear(year)) ? 30 : 29;

function arithmeticLunarDayNumber({ year, month, day }: DateParts): number {
  let number = day;
  for (let past = 1; past < year; past += 1) number += yearLength(past);
  for (let past = 1; past < month; past += 1) number += monthLength(year, past);
  return number;
}

export interface LunarSpan {
  readonly years: number;
  readonly months: number;
  readonly days: number;
}

export function splitIntoLunarYearsMonthsDays(count: number): LunarSpan {
  let [years, months, days] = [0, 0, count];
  while (days >= yearLength(years + 1)) {
    days -= yearLength(years + 1);
    years += 1;
  }
  while (days >= monthLength(years + 1, months + 1)) {
    days -= monthLength(years + 1, months + 1);
    months += 1;
  }
  return { years, months, days };
}

/** How long the occultation has lasted on a day of the lunar calendar. */
export const occultationDuration = (day: DateParts): LunarSpan =>
  splitIntoLunarYearsMonthsDays(
    Math.abs(arithmeticLunarDayNumber(day) - arithmeticLunarDayNumber(beginning)),
  );
