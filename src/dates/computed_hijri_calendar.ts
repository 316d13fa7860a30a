import { lunarCalendar } from "./lunar_calendar";
import { newMoonJulianDate } from "./new_moon";

const monthStarts = new Map<number, number>();

/**
 * The first day of a lunar month: the second day after that of the new moon. A day is counted here from
 * 03:00 universal time, which is 06:00 in Mecca.
 */
export function lunarMonthStartJulianDay(lunation: number): number {
  let start = monthStarts.get(lunation);
  if (start === undefined) {
    // The whole Julian dates fall at noon.
    start = Math.floor(newMoonJulianDate(lunation) + 12 / 24 - 3 / 24) + 2;
    monthStarts.set(lunation, start);
  }
  return start;
}

export const computedHijriCalendar = lunarCalendar(lunarMonthStartJulianDay);
