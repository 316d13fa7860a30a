import type { City } from "../../places";
import { type AzanSettings, type AzanTime, azanTimes } from "../settings/azan_settings";
import type { CalculationMethodType } from "../times/calculation_method";
import type { PrayerTimeName } from "../times/compute_prayer_times";
import { prayerTimesIn } from "../times/prayer_times";
import type { AzanAlarm } from "./azan_alarm";

const days = 30;

const prayerOf: Record<AzanTime, PrayerTimeName> = {
  morning: "fajr",
  noon: "dhuhr",
  afterNoon: "asr",
  evening: "maghrib",
  night: "isha",
};

/** The azans of the coming days with their reminders, from `now` on. A time that a day doesn't have is left out. */
export function planAzanAlarms(
  city: City,
  settings: AzanSettings,
  method: CalculationMethodType,
  now: Date,
): AzanAlarm[] {
  const alarms: AzanAlarm[] = [];
  // Yesterday's isha may still be to come.
  for (let day = -1; day < days; day += 1) {
    const date = new Date(now.getFullYear(), now.getMonth(), now.getDate() + day);
    const times = prayerTimesIn(city, date, method);
    for (const time of azanTimes) {
      const { at } = times[prayerOf[time]];
      if (!settings[time] || Number.isNaN(at)) continue;
      const add = (minutesBefore: number) => {
        alarms.push({ at: at - minutesBefore * 60_000, time, minutesBefore, city: city.name });
      };
      add(0);
      if (settings.reminderTime > 0) add(settings.reminderTime * 5);
    }
  }
  return alarms.filter(({ at }) => at >= now.getTime()).sort((a, b) => a.at - b.at);
}
