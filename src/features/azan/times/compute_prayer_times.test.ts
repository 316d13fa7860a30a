import { CalculationMethod, CalculationParameters, Coordinates, PrayerTimes, Rounding } from "adhan";
import { expect, it, test } from "vitest";
import { countries } from "../../../../data/places";
import type { CalculationMethodType } from "./calculation_method";
import { computePrayerTimesForDay, type PrayerTimeName } from "./compute_prayer_times";
import { clockTimeText } from "./prayer_time_value";

const cities = countries.flatMap(({ provinces }) => provinces.flatMap((province) => province.cities));

const tehran = { coordinates: { latitude: 35.6892, longitude: 51.389 }, timeZone: 3.5 };
const newYear = { year: 2024, month: 3, day: 20 };

test.each<[CalculationMethodType, string]>([
  ["tehran", "4:34 4:44 6:07 12:11 15:38 18:16 18:34 19:21 23:30"],
  ["qom", "4:42 4:52 6:07 12:11 15:38 18:16 18:31 19:21 23:34"],
  ["makkah", "4:29 4:39 6:07 12:11 15:38 18:16 18:16 19:46 23:28"],
])("a day in Tehran by the method %s", (method, times) => {
  const day = computePrayerTimesForDay({ ...newYear, ...tehran, method });
  expect(Object.values(day).map(clockTimeText).join(" ")).toBe(times);
});

it("leaves out what a night that never gets dark, and a day without sunrise, don't have", () => {
  const timesAt = (latitude: number, month: number) => {
    const coordinates = { latitude, longitude: 30.3 };
    const day = computePrayerTimesForDay({
      year: 2024,
      month,
      day: 21,
      coordinates,
      timeZone: 3,
      method: "tehran",
    });
    return (names: PrayerTimeName[]) => names.map((name) => clockTimeText(day[name]));
  };
  const summer = timesAt(59.9, 6);
  expect(summer(["sunrise", "sunset"])).toEqual(["3:35", "22:25"]);
  // A made-up isha would lie behind the midnight at which it ends.
  expect(summer(["imsak", "fajr", "isha", "midnight"]).filter(Boolean)).toEqual([]);
  const polarNight = timesAt(70, 12);
  expect(polarNight(["sunrise", "fajr", "dhuhr"])).toEqual([undefined, "7:48", "12:57"]);
  const polarDay = timesAt(70, 6);
  expect(polarDay(["sunrise", "fajr", "dhuhr"])).toEqual([undefined, undefined, "13:00"]);
});

test.each<[CalculationMethodType, CalculationParameters]>([
  ["tehran", CalculationMethod.Tehran()],
  ["qom", new CalculationParameters(null, 16, 14, 0, 4)],
])("%s: ten years in all cities agree with another reckoning", (method, parameters) => {
  parameters.rounding = Rounding.None;
  parameters.methodAdjustments.dhuhr = 0;
  let [asr, others] = [0, 0];
  for (const { latitude, longitude, timezone } of cities.filter((city) => city.timezone === 3.5)) {
    for (let day = 0; day < 3653; day += 17) {
      const date = new Date(2026, 0, 1 + day);
      const theirs = new PrayerTimes(new Coordinates(latitude, longitude), date, parameters);
      const parts = { year: date.getFullYear(), month: date.getMonth() + 1, day: date.getDate() };
      const coordinates = { latitude, longitude };
      const ours = computePrayerTimesForDay({ ...parts, coordinates, timeZone: timezone, method });
      const midnight = Date.UTC(parts.year, parts.month - 1, parts.day) - timezone * 3_600_000;
      const seconds = (name: "fajr" | "sunrise" | "dhuhr" | "asr" | "maghrib" | "isha") =>
        Math.abs((theirs[name].getTime() - midnight) / 1000 - ours[name] * 3600);
      asr = Math.max(asr, seconds("asr"));
      others = Math.max(others, ...(["fajr", "sunrise", "dhuhr", "maghrib", "isha"] as const).map(seconds));
    }
  }
  expect(asr).toBeLessThan(45);
  expect(others).toBeLessThan(15);
});
