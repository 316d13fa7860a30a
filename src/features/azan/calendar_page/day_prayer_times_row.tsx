import { type TextKey, text } from "../../../l10n/texts";
import { Strip } from "../../../ui/lists/strip";
import type { PrayerTimes } from "../times/prayer_times";
import styles from "./day_prayer_times_row.module.css";

const shownTimes = {
  fajr: "fajr_adhan",
  sunrise: "sunrise",
  dhuhr: "dhuhr_adhan",
  asr: "asr_adhan",
  sunset: "sunset",
  maghrib: "maghrib_adhan",
  isha: "isha_adhan",
  midnight: "islamic_midnight",
} as const satisfies Partial<Record<keyof PrayerTimes, TextKey>>;
const names = Object.keys(shownTimes) as readonly (keyof typeof shownTimes)[];

/** The times of a day side by side, with a dash for what the day doesn't have. */
export const DayPrayerTimesRow = ({ times }: { times: PrayerTimes }) => (
  <Strip gap={0} edge={10} label="اوقات شرعی" tabIndex={0}>
    {names.map((name) => (
      <li key={name} className={styles.time}>
        {text(shownTimes[name])}
        <strong>{times[name].clock ?? "—"}</strong>
      </li>
    ))}
  </Strip>
);
