import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import type { LocalNotificationRequest } from "../../../core/notifications/local_notification_request";
import { NotificationManager } from "../../../core/notifications/notification_manager";
import { describeMoment, ownMoment } from "../../../core/notifications/own_moment";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { text } from "../../../l10n/texts";
import { dismissAction } from "../../../platform/notifications/notification_content";
import type { Note } from "../records/note";
import type { Reminder } from "../records/reminder";
import { nextReminderTime, repeatSchedule } from "./next_reminder_time";

type Feature = "note" | "reminder";

const providerOf = (feature: Feature) =>
  serviceRegistry.get(NotificationManager).findNotificationProvider(feature);

export const noteNotifications = () => providerOf("note");

/**
 * Puts other notifications in the place of those that a row had. It never fails: the row has been saved by then, and
 * whoever heard of a failure would save it twice.
 */
const replaceNotifications = (feature: Feature, id: number, schedule: () => Promise<void>): Promise<void> =>
  providerOf(feature).replaceAll(schedule, String(id)).catch(handleGlobalException);

export const cancelNotifications = (feature: Feature, id: number): Promise<void> =>
  replaceNotifications(feature, id, async () => {});

export const rescheduleNote = (note: Pick<Note, "id" | "title" | "reminderTime">): Promise<void> =>
  replaceNotifications("note", note.id, async () => {
    const { reminderTime } = note;
    if (reminderTime === null || reminderTime <= Date.now()) return;
    const request = requestFor(note, describeMoment(reminderTime));
    await providerOf("note").scheduleLocalNotificationAt(new Date(reminderTime), request);
  });

/** A month ahead of each other: a rule that the phone cannot repeat by itself is scheduled for a year. */
const monthsAhead = Array.from({ length: 12 }, (_, month) => month * 30 * 86_400_000);

export const rescheduleReminder = (reminder: Reminder): Promise<void> =>
  replaceNotifications("reminder", reminder.id, () => scheduleReminder(reminder));

async function scheduleReminder(reminder: Reminder): Promise<void> {
  const provider = providerOf("reminder");
  const now = Date.now();
  const { reminderTime, rule } = reminder;
  /** When it rings, and what it then reminds of. */
  const times = new Map(reminder.alerts.map((minutes) => [reminderTime - minutes * 60_000, reminderTime]));

  if (rule?.mode === "daily" || rule?.mode === "weekly") {
    const { secondOfDay, weekdays, from, until, times: repeat } = repeatSchedule({ ...reminder, rule });
    const isFirstOfRule = weekdays.length === 0 || weekdays.includes(new Date(reminderTime).getDay() || 7);
    // The rule rings at the first time already.
    if (isFirstOfRule) times.delete(reminderTime);
    await provider.scheduleLocalNotification(requestFor(reminder, ownMoment), {
      hour: Math.floor(secondOfDay / 3600),
      minute: Math.floor(secondOfDay / 60) % 60,
      second: secondOfDay % 60,
      weekdays,
      firstAt: new Date(from),
      endAt: until === undefined ? undefined : new Date(until),
      repeat,
    });
  } else if (rule) {
    for (const ahead of monthsAhead) {
      const next = nextReminderTime(reminder, Math.max(now, reminderTime) + ahead);
      if (next !== undefined) times.set(next, next);
    }
  }
  for (const [time, moment] of times) {
    if (time <= now) continue;
    await provider.scheduleLocalNotificationAt(new Date(time), requestFor(reminder, describeMoment(moment)));
  }
}

function requestFor({ id, title }: Pick<Reminder, "id" | "title">, moment: string) {
  return {
    title,
    body: `${text("reminder_time")}: ${moment}`,
    tag: String(id),
    actions: [
      { key: "open", label: text("open") },
      { key: dismissAction, label: text("close") },
    ],
    alarm: true,
  } satisfies LocalNotificationRequest;
}
