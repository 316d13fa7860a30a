import type { City } from "../../places";
import { readCalculationMethodType } from "../settings/azan_settings";
import type { CalculationMethodType } from "./calculation_method";
import { computePrayerTimesForDay, type PrayerHours } from "./compute_prayer_times";

/** The times of a city on the day of a date, by the method that the user has chosen. */
export function prayerTimesIn(
  { latitude, longitude, timezone }: City,
  date: Date,
  method: CalculationMethodType = readCalculationMethodType(),
): PrayerHours {
  return computePrayerTimesForDay({
    year: date.getFullYear(),
    month: date.getMonth() + 1,
    day: date.getDate(),
    coordinates: { latitude, longitude },
    timeZone: timeZoneOn(date, timezone),
    method,
  });
}

/**
 * A city's hours east of UTC on a day. Cities have one offset for the whole year: where it is the standard time of
 * the phone's own zone, the phone knows when there is summer time.
 */
function timeZoneOn(date: Date, cityTimeZone: number): number {
  const year = date.getFullYear();
  const standardTime = Math.min(offsetOf(new Date(year, 0, 1)), offsetOf(new Date(year, 6, 1)));
  if (standardTime !== cityTimeZone) return cityTimeZone;
  return offsetOf(new Date(year, date.getMonth(), date.getDate(), 12));
}

/** The phone's hours east of UTC at a moment. */
export const offsetOf = (moment: Date): number => -moment.getTimezoneOffset() / 60;
