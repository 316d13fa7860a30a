import type { Calendar } from "./calendar";

/**
 * The number of a lunar month in the row of all months; month 0 follows the new moon of January 1900.
 * There is no year 0: the year -1 comes before the year 1.
 */
export function lunationOfMonth(year: number, month: number): number {
  return 12 * (year < 0 ? year + 1 : year) + month - 15813;
}

const leapYearsOfCycle = new Set([2, 5, 7, 10, 13, 16, 18, 21, 24, 26, 29]);

/** A lunar calendar whose months begin on the days that `monthStart` gives, by the number of the month. */
export function lunarCalendar(monthStart: (lunation: number) => number): Calendar {
  return {
    toJulianDay: (year, month, day) => monthStart(lunationOfMonth(year, month)) + day - 1,

    fromJulianDay(julianDay) {
      let lunation = Math.floor((julianDay - 2415021.5) / 29.530588);
      while (monthStart(lunation) > julianDay) lunation -= 1;
      while (monthStart(lunation + 1) <= julianDay) lunation += 1;
      const months = lunation + 15812;
      const year = Math.floor(months / 12);
      return {
        year: year > 0 ? year : year - 1,
        month: months - 12 * year + 1,
        day: julianDay - monthStart(lunation) + 1,
      };
    },

    daysInMonth(year, month) {
      const lunation = lunationOfMonth(year, month);
      return monthStart(lunation + 1) - monthStart(lunation);
    },

    isLeapYear: (year) => leapYearsOfCycle.has(year % 30),
  };
}
