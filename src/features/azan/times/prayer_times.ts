import { type City, timeZoneIn } from "../../places";
import { readCalculationMethodType } from "../settings/azan_settings";
import type { CalculationMethodType } from "./calculation_method";
import { computePrayerTimesForDay, type PrayerTimeName } from "./compute_prayer_times";
import { clockTimeOf, clockTimeText } from "./prayer_time_value";

/** When a city has one of the times of a day. */
interface PrayerTime {
  /**
   * In milliseconds since 1970. The sun decides, and not the phone's clock, which may still be that of another country.
   * Not a number where the day doesn't have the time.
   */
  readonly at: number;
  /** As the clocks of the city show it. */
  readonly clock: string | undefined;
}

export type PrayerTimes = Readonly<Record<PrayerTimeName, PrayerTime>>;

const morningTimes: readonly PrayerTimeName[] = ["imsak", "fajr", "sunrise"];

/** The times of a city on the day of a date, by the method that the user has chosen. */
export function prayerTimesIn(
  city: City,
  date: Date,
  method: CalculationMethodType = readCalculationMethodType(),
): PrayerTimes {
  const [year, month, day] = [date.getFullYear(), date.getMonth(), date.getDate()];
  const { latitude, longitude } = city;
  const coordinates = { latitude, longitude };
  const timeZone = timeZoneIn(city, date);
  const hours = computePrayerTimesForDay({ year, month: month + 1, day, coordinates, timeZone, method });
  const find = (name: PrayerTimeName): PrayerTime => {
    const { hour, minute } = clockTimeOf(hours[name]);
    // Those of the night may lie beyond midnight.
    const isMorning = morningTimes.includes(name);
    const isOnEve = isMorning && hours[name] > hours.dhuhr;
    const isOnNextDay = !isMorning && hours[name] < hours.dhuhr;
    const shownAt = Date.UTC(year, month, day + Number(isOnNextDay) - Number(isOnEve), hour, minute);
    return { at: shownAt - timeZone * 3_600_000, clock: clockTimeText(hours[name]) };
  };
  const names = Object.keys(hours) as PrayerTimeName[];
  return Object.fromEntries(names.map((name) => [name, find(name)])) as PrayerTimes;
}
