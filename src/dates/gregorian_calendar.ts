/*
 * Converts between named days and Julian day numbers, in whole-number arithmetic. Both directions
 * switch formulas at the same day: 1582-10-04 gives 2299160 by the Julian one, and 1582-10-15
 * gives 2299161 by the Gregorian one. A change of the switch must be made in both, or a day no
 * longer comes back as itself.
 */
import type { Calendar } from "./calendar";
import type { DateParts } from "./date_parts";

/** 1582-10-15, the first day of the Gregorian calendar: the days before it bear their Julian names. */
const firstGregorianDay = 2299161;

const monthLengths = [31, 28, 31, 30, 31, 30, 31, 31, 30, 31, 30, 31];

// "| 0" drops the fraction of a quotient.

export function julianDayFromGregorianDate(year: number, month: number, day: number): number {
  if (year > 1582 || (year === 1582 && (month > 10 || (month === 10 && day > 14)))) {
    // -1 for January and February, else 0: they count as the end of the year before, which puts
    // the leap day last. Rounding down instead would move March too.
    const a = ((month - 14) / 12) | 0;
    return (
      ((1461 * (year + 4800 + a)) >> 2) +
      (((367 * (month - 2 - 12 * a)) / 12) | 0) -
      ((3 * (((year + 4900 + a) / 100) | 0)) >> 2) +
      day -
      32075
    );
  }
  return (
    367 * year -
    (((7 * (year + 5001 + (((month - 9) / 7) | 0))) / 4) | 0) +
    (((275 * month) / 9) | 0) +
    day +
    1729777
  );
}

export function gregorianPartsFromJulianDay(julianDay: number): DateParts {
  return julianDay < firstGregorianDay ? julianCalendarParts(julianDay) : gregorianParts(julianDay);
}

function gregorianParts(julianDay: number): DateParts {
  let l = julianDay + 68569;
  const n = ((4 * l) / 146097) | 0;
  l -= (146097 * n + 3) >> 2;
  const i = ((4000 * (l + 1)) / 1461001) | 0;
  l += 31 - ((1461 * i) >> 2);
  const j = ((80 * l) / 2447) | 0;
  // The months run here from March as 1 to February as 12, so 11 and 12 carry into the next year.
  const carry = (j / 11) | 0;
  return {
    year: 100 * (n - 49) + i + carry,
    month: j + 2 - 12 * carry,
    day: l - (((2447 * j) / 80) | 0),
  };
}

function julianCalendarParts(julianDay: number): DateParts {
  const j = julianDay + 1402;
  const k = ((j - 1) / 1461) | 0;
  const l = j - 1461 * k;
  // The last day of a four-year cycle would give 4; the second quotient takes it back to 3.
  const n = (((l - 1) / 365) | 0) - ((l / 1461) | 0);
  const i = l - 365 * n + 30;
  const month = ((80 * i) / 2447) | 0;
  const carry = (month / 11) | 0;
  return {
    year: 4 * k + n + carry - 4716,
    month: month + 2 - 12 * carry,
    day: i - (((2447 * month) / 80) | 0),
  };
}

function isLeapYear(year: number): boolean {
  return year % 400 === 0 || (year % 4 === 0 && year % 100 !== 0);
}

export const gregorianCalendar: Calendar = {
  toJulianDay: julianDayFromGregorianDate,
  fromJulianDay: gregorianPartsFromJulianDay,
  daysInMonth: (year, month) => (month === 2 && isLeapYear(year) ? 29 : monthLengths[month - 1]!),
  isLeapYear,
};
