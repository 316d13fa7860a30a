import { text } from "../l10n/texts";
import { julianDayOfDateTime } from "./calendar_date_time";

const millisecondsPerMinute = 60_000;
const minutesPerDay = 1440;

/** The texts for one, for two and for more, of the past and of the future. */
const forms = {
  days: [
    [() => text("one_day_ago"), () => text("two_days_ago"), (n: number) => text("day_ago", n)],
    [() => text("one_day_later"), () => text("two_days_later"), (n: number) => text("day_later", n)],
  ],
  hours: [
    [() => text("one_hour_ago"), () => text("two_hours_ago"), (n: number) => text("hour_ago", n)],
    [() => text("one_hour_later"), () => text("two_hours_later"), (n: number) => text("hour_later", n)],
  ],
  minutes: [
    [() => text("one_minute_ago"), () => text("two_minutes_ago"), (n: number) => text("minute_ago", n)],
    [() => text("one_minute_later"), () => text("two_minutes_later"), (n: number) => text("minute_later", n)],
  ],
} as const;

/**
 * How far a moment lies from now. The time that passes in between decides: below a day its hours or minutes
 * are told, from there on the days of the calendar where the user is, or the whole months or years.
 */
export function translatedRelativeTimeText(dateTime: Date, now = new Date()): string {
  const before = dateTime < now;
  const [earlier, later] = before ? [dateTime, now] : [now, dateTime];
  const minutes = Math.floor((later.getTime() - earlier.getTime()) / millisecondsPerMinute);
  if (minutes < 1) return before ? text("one_moment_ago") : text("one_moment_later");

  const tell = (unit: keyof typeof forms, count: number) => {
    const [one, two, more] = forms[unit][before ? 0 : 1];
    return count === 1 ? one() : count === 2 ? two() : more(count);
  };
  if (minutes < 60) return tell("minutes", minutes);
  if (minutes < minutesPerDay) return tell("hours", Math.floor(minutes / 60));
  const months = wholeMonthsBetween(earlier, later);
  if (months < 1) {
    // A day on which the clock is put back is longer than 24 hours.
    return tell("days", Math.max(1, julianDayOfDateTime(later) - julianDayOfDateTime(earlier)));
  }
  const length = months < 12 ? `${months} ${text("month")}` : `${Math.floor(months / 12)} ${text("year")}`;
  return `${length} ${before ? text("ago") : text("after")}`;
}

function wholeMonthsBetween(earlier: Date, later: Date): number {
  const months = 12 * (later.getFullYear() - earlier.getFullYear()) + later.getMonth() - earlier.getMonth();
  return later.getDate() < earlier.getDate() ? months - 1 : months;
}
