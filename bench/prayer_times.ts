/*
 * Times a year of prayer times from the app's own calculation against the `adhan` library, for one
 * place and the Tehran method. Each side adds up its `dhuhr` times, which gives `medianTimes` a
 * number to check: it throws if the sum is NaN.
 */
import { CalculationMethod, Coordinates, PrayerTimes } from "adhan";
import { computePrayerTimesForDay } from "../src/features/azan/times/compute_prayer_times";
import type { BenchResult } from "./bench_result";
import { medianTimes } from "./median_times";

const coordinates = { latitude: 35.6892, longitude: 51.389 };

export default function benchPrayerTimes(): BenchResult[] {
  // Days past the month's end roll over: day 31 becomes 1 February.
  const days = Array.from({ length: 365 }, (_, day) => new Date(2026, 0, 1 + day));
  const place = new Coordinates(coordinates.latitude, coordinates.longitude);
  const method = CalculationMethod.Tehran();
  const [ours, theirs] = medianTimes(
    () =>
      days.reduce((sum, date) => {
        // `getMonth` counts from 0, the month passed on from 1.
        const [year, month, day] = [date.getFullYear(), date.getMonth() + 1, date.getDate()];
        const times = { year, month, day, coordinates, timeZone: 3.5, method: "tehran" } as const;
        return sum + computePrayerTimesForDay(times).dhuhr;
      }, 0),
    () => days.reduce((sum, date) => sum + new PrayerTimes(place, date, method).dhuhr.getTime(), 0),
  ) as [number, number];
  return [{ name: "a year of prayer times, against adhan", ratio: ours / theirs, limit: 1 }];
}
