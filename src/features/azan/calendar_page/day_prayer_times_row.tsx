import { text } from "../../../l10n/texts";
import { Strip } from "../../../ui/lists/strip";
import type { PrayerTimes } from "../times/prayer_times";
import { type ShownTime, shownTimeNames, shownTimes } from "../times/shown_times";
import styles from "./day_prayer_times_row.module.css";

/** The times of a day side by side, with a dash for what the day doesn't have. `next` is told apart and kept in view. */
export function DayPrayerTimesRow({ times, next }: { times: PrayerTimes; next?: ShownTime }) {
  return (
    <Strip gap={0} edge={10} selected={next && shownTimeNames.indexOf(next)} label="اوقات شرعی" tabIndex={0}>
      {shownTimeNames.map((name) => (
        <li key={name} className={styles.time} aria-current={name === next ? "time" : undefined}>
          {text(shownTimes[name])}
          <strong>{times[name].clock ?? "—"}</strong>
        </li>
      ))}
    </Strip>
  );
}
