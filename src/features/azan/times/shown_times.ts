import type { TextKey } from "../../../l10n/texts";
import type { City } from "../../places";
import { prayerTimesIn } from "./prayer_times";

/** What a day's row of times shows, with its labels. */
export const shownTimes = {
  fajr: "fajr_adhan",
  sunrise: "sunrise",
  dhuhr: "dhuhr_adhan",
  asr: "asr_adhan",
  sunset: "sunset",
  maghrib: "maghrib_adhan",
  isha: "isha_adhan",
  midnight: "islamic_midnight",
} as const satisfies Record<string, TextKey>;

export type ShownTime = keyof typeof shownTimes;
export const shownTimeNames = Object.keys(shownTimes) as readonly ShownTime[];

/** Which time comes next in a city, when, and of which day it is. */
export function nextShownTime(
  city: City,
  now: Date,
): { name: ShownTime; at: number; date: Date } | undefined {
  return [-1, 0, 1]
    .flatMap((step) => {
      const date = new Date(now.getFullYear(), now.getMonth(), now.getDate() + step);
      const times = prayerTimesIn(city, date);
      return shownTimeNames.map((name) => ({ name, at: times[name].at, date }));
    })
    .filter(({ at }) => at > now.getTime())
    .sort((a, b) => a.at - b.at)[0];
}
