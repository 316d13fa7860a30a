import type { NotificationSchedule } from "./notification_content";

/** The first time of a schedule after `after`, or nothing when it has run out. */
export function nextNotificationTime(
  schedule: NotificationSchedule,
  after: number,
  shownTimes = 0,
): number | undefined {
  if ("at" in schedule) return shownTimes === 0 ? schedule.at : undefined;
  if (schedule.times !== undefined && shownTimes >= schedule.times) return undefined;
  const start = new Date(after);
  for (let days = 0; days <= 7; days += 1) {
    // Made from its parts, so that a day with a clock change still has the notification at its time.
    const next = new Date(
      start.getFullYear(),
      start.getMonth(),
      start.getDate() + days,
      0,
      0,
      schedule.secondOfDay,
    );
    const weekday = next.getDay() || 7;
    const isItsDay = schedule.weekdays.length === 0 || schedule.weekdays.includes(weekday);
    if (isItsDay && next.getTime() > after) {
      return schedule.until !== undefined && next.getTime() > schedule.until ? undefined : next.getTime();
    }
  }
  return undefined;
}
