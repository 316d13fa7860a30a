/*
 * Measures the conversion of dates without a browser page. Three of the works go through the same
 * 100,000 days, so their times can be divided by each other; the fourth converts a single month
 * and is held against 1 ms.
 */
import { toJalaali } from "jalaali-js";
import { type CalendarDate, convertDateToCalendarSystem, initCalendarDate } from "../src/dates/calendar_date";
import type { CalendarSystem } from "../src/dates/calendar_system";
import { gregorianCalendar } from "../src/dates/gregorian_calendar";
import type { BenchResult } from "./bench_result";
import { medianTimes, runs } from "./median_times";

/** The Julian day numbers of 1925-03-21 and 2118-03-20. */
const firstDay = 2424231;
const lastDay = 2494722;

function gregorianDate(julianDay: number): CalendarDate {
  const { year, month, day } = gregorianCalendar.fromJulianDay(julianDay);
  return initCalendarDate("Gregorian", year, month, day);
}

export default async function benchDates(): Promise<BenchResult[]> {
  // The span has 70,492 days. After those the index starts again at the first day, so 29,508 dates
  // come twice.
  const days = Array.from({ length: 100_000 }, (_, index) =>
    gregorianDate(firstDay + (index % (lastDay - firstDay + 1))),
  );
  // A month for each run, since the second look at a month is quicker than the first.
  const months = Array.from({ length: runs }, (_, run) =>
    Array.from({ length: 31 }, (_, index) => gregorianDate(lastDay + 62 * (run + 1) + index)),
  );
  // The sum gives each conversion a use, so that the engine cannot drop the work.
  const convert = (dates: readonly CalendarDate[], system: CalendarSystem) => {
    let sum = 0;
    for (const date of dates) sum += convertDateToCalendarSystem(date, system).day;
    return sum;
  };
  // Each run of the last work takes one month off the list, which has just `runs` of them. Their
  // starts are 62 days apart and 31 days are used, so the gap is longer than a lunar month and no
  // two runs share one.
  const [package_, solar, lunar, lunarMonth] = medianTimes(
    () => {
      let sum = 0;
      for (const { year, month, day } of days) sum += toJalaali(year, month, day).jd;
      return sum;
    },
    () => convert(days, "Shamsi"),
    () => convert(days, "IslamicHijri"),
    () => convert(months.pop()!, "IslamicHijri"),
  ) as [number, number, number, number];
  return [
    { name: "100,000 solar dates, against jalaali-js", ratio: solar / package_, limit: 1 },
    { name: "a computed lunar date, against a solar one", ratio: lunar / solar, limit: 20 },
    { name: "a month of computed lunar dates, against 1 ms", ratio: lunarMonth, limit: 1 },
  ];
}
