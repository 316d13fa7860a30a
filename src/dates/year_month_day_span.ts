import { text } from "../l10n/texts";

/** A length of time in years, months and days of mean length. */
export interface YearMonthDaySpan {
  readonly years: number;
  readonly months: number;
  readonly days: number;
}

/** The mean lengths in microseconds. A day is a thirtieth of a month, and so longer than 24 hours. */
const year = 31_554_045_975_456;
const month = 2_629_503_831_288;
const day = 87_650_127_709;
const calendarDay = 86_400_000_000;

/** The span between two days that lie so many days apart. */
export function yearMonthDaySpanFromDays(daysApart: number): YearMonthDaySpan {
  // The day more makes up for the long days: without it one day apart would be no span at all.
  const length = (Math.abs(daysApart) + 1) * calendarDay;
  const rest = length % year;
  return {
    years: Math.floor(length / year),
    months: Math.floor(rest / month),
    days: Math.floor((rest % month) / day),
  };
}

/** "1 year and 2 months and 1 day", without the parts that are 0. */
export function formatYearMonthDaySpan({ years, months, days }: YearMonthDaySpan): string {
  const parts = [
    years > 0 && `${years} ${years === 1 ? text("year") : text("years")}`,
    months > 0 && `${months} ${months === 1 ? text("month") : text("months")}`,
    days > 0 && `${days} ${days === 1 ? text("day") : text("days")}`,
  ].filter((part) => part !== false);
  return parts.join(` ${text("and")} `) || text("no_gap");
}
