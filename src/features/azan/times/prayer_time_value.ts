import type { PrayerHours, PrayerTimeName } from "./compute_prayer_times";

/** A time of the day as a clock shows it: 4.734 hours are 4:44. Seconds are cut. Nothing for no number. */
export function clockTimeText(hours: number): string | undefined {
  if (Number.isNaN(hours)) return undefined;
  const { hour, minute } = clockTimeOf(hours);
  return `${hour}:${String(minute).padStart(2, "0")}`;
}

function clockTimeOf(hours: number): { hour: number; minute: number } {
  const hour = Math.trunc(hours);
  return { hour, minute: Math.trunc((hours - hour) * 60) };
}

const morningTimes: readonly PrayerTimeName[] = ["imsak", "fajr", "sunrise"];

/**
 * The milliseconds since 1970 at which the phone's clock shows a time of the day. Those of the night may lie beyond
 * midnight. Not a number where the day doesn't have the time.
 */
export function momentOfPrayer(date: Date, times: PrayerHours, name: PrayerTimeName): number {
  const { hour, minute } = clockTimeOf(times[name]);
  const isMorning = morningTimes.includes(name);
  const isOnEve = isMorning && times[name] > times.dhuhr;
  const isOnNextDay = !isMorning && times[name] < times.dhuhr;
  const day = date.getDate() + (isOnNextDay ? 1 : 0) - (isOnEve ? 1 : 0);
  return new Date(date.getFullYear(), date.getMonth(), day, hour, minute).getTime();
}
