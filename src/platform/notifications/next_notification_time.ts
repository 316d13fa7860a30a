import type { NotificationSchedule } from "./notification_content";

/**
 * The first time of a schedule after `after`, or nothing when it has run out. Of a limited number of times, those
 * that came while the app was closed count too.
 */
export function nextNotificationTime(schedule: NotificationSchedule, after: number): number | undefined {
  if ("at" in schedule) return schedule.at > after ? schedule.at : undefined;
  const { secondOfDay, weekdays, from = 0, until = Number.POSITIVE_INFINITY, times } = schedule;
  const earliest = times === undefined ? Math.max(from, after + 1) : from;
  const start = new Date(earliest);
  let count = 0;
  for (let days = 0; days <= 7 * (times ?? 1); days += 1) {
    // Made from its parts, so that a day with a clock change still has the notification at its time.
    const next = new Date(start.getFullYear(), start.getMonth(), start.getDate() + days, 0, 0, secondOfDay);
    const isItsDay = weekdays.length === 0 || weekdays.includes(next.getDay() || 7);
    if (!isItsDay || next.getTime() < earliest) continue;
    count += 1;
    if (next.getTime() > until || count > (times ?? 1)) return undefined;
    if (next.getTime() > after) return next.getTime();
  }
  return undefined;
}
