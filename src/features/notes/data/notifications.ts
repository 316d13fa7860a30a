import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import type { LocalNotificationRequest } from "../../../core/notifications/local_notification_request";
import { NotificationManager } from "../../../core/notifications/notification_manager";
import { describeMoment, nameOwnMoment, ownMoment } from "../../../core/notifications/own_moment";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { text } from "../../../l10n/texts";
import { runExclusively } from "../../../platform/locks/run_exclusively";
import { nextNotificationTime } from "../../../platform/notifications/next_notification_time";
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
    await providerOf("note").scheduleLocalNotificationAt(new Date(reminderTime), requestFor(note));
  });

/** Tells of a time that has passed before the row was saved. */
export async function tellIfMissed(
  feature: Feature,
  row: Pick<Note, "id" | "title" | "reminderTime"> | undefined,
): Promise<void> {
  if (!row?.reminderTime || row.reminderTime > Date.now()) return;
  await providerOf(feature).showLocalNotificationNow(nameOwnMoment(requestFor(row), row.reminderTime));
}

/** A month ahead of each other: a rule that the phone cannot repeat by itself is scheduled for a year. */
const monthsAhead = Array.from({ length: 12 }, (_, month) => month * 30 * 86_400_000);

export const rescheduleReminder = (reminder: Reminder): Promise<void> =>
  replaceNotifications("reminder", reminder.id, () => scheduleReminder(reminder));

async function scheduleReminder(reminder: Reminder): Promise<void> {
  const provider = providerOf("reminder");
  const { schedule, times } = planReminder(reminder);
  if (schedule) {
    const { secondOfDay, weekdays, from, until, times: repeat } = schedule;
    await provider.scheduleLocalNotification(requestFor(reminder), {
      hour: Math.floor(secondOfDay / 3600),
      minute: Math.floor(secondOfDay / 60) % 60,
      second: secondOfDay % 60,
      weekdays,
      firstAt: new Date(from),
      endAt: until === undefined ? undefined : new Date(until),
      repeat,
    });
  }
  for (const [time, moment] of times) {
    if (time === moment) await provider.scheduleLocalNotificationAt(new Date(time), requestFor(reminder));
    else {
      // An early one that nobody has seen is over when the reminder itself comes.
      const early = requestFor(reminder, describeMoment(moment));
      await provider.scheduleLocalNotificationAt(new Date(time), early, new Date(moment));
    }
  }
}

/** What the phone can repeat by itself, and the single times still to come, each with what it reminds of. */
function planReminder(reminder: Reminder) {
  const now = Date.now();
  const { reminderTime, rule } = reminder;
  const times = new Map(reminder.alerts.map((minutes) => [reminderTime - minutes * 60_000, reminderTime]));
  const repeatsByItself = rule?.mode === "daily" || rule?.mode === "weekly";
  const schedule = repeatsByItself ? repeatSchedule({ ...reminder, rule }) : undefined;
  if (schedule) {
    // The rule rings at the first time already, unless that is none of its days or it has ended by then.
    if (nextNotificationTime(schedule, schedule.from - 1) === schedule.from) times.delete(reminderTime);
  } else if (rule) {
    for (const ahead of monthsAhead) {
      const next = nextReminderTime(reminder, Math.max(now, reminderTime) + ahead);
      if (next !== undefined) times.set(next, next);
    }
  }
  return { schedule, times: [...times].filter(([time]) => time > now) };
}

/**
 * Schedules what should ring and isn't scheduled: a start with a wrong clock took it for missed, the phone had no room for
 * it, or the user has travelled to another time zone. What is scheduled for a row that is gone is cancelled: the app ended
 * while it was being deleted.
 */
export const putNotificationsRight = (
  listNotes: () => Promise<readonly (Note & { readonly originalTime: number | null })[]>,
  listReminders: () => Promise<readonly (Reminder & { readonly originalTime: number })[]>,
): Promise<void> =>
  // Two windows that start at once would both find it missing.
  runExclusively("missing-reminders", async () => {
    const now = Date.now();
    await putRight("note", listNotes, rescheduleNote, ({ reminderTime, originalTime }, isScheduled) =>
      isScheduled || originalTime! > now ? [reminderTime!] : [],
    );
    await putRight("reminder", listReminders, rescheduleReminder, (reminder, isScheduled) => {
      const { schedule, times } = planReminder(reminder);
      const { rule, reminderTime, originalTime } = reminder;
      // On a journey to the west, what has rung comes to lie ahead again.
      const hasRung = (time: number) => !rule && !isScheduled && time - reminderTime + originalTime <= now;
      const ahead = times.map(([time]) => time).filter((time) => !hasRung(time));
      return [...ahead, (schedule && nextNotificationTime(schedule, now)) ?? 0];
    });
  });

async function putRight<Item extends { readonly id: number }>(
  feature: Feature,
  list: () => Promise<readonly Item[]>,
  reschedule: (item: Item) => Promise<void>,
  findTimes: (item: Item, isScheduled: boolean) => readonly number[],
): Promise<void> {
  const provider = providerOf(feature);
  if (!provider.settings.enabled) return;
  const now = Date.now();
  const scheduled = await provider.findNextTimes();
  // Read after that: a new row is written before it is scheduled.
  const items = await list();
  const ids = new Set(items.map(({ id }) => String(id)));
  for (const tag of scheduled.keys()) {
    if (tag !== undefined && !ids.has(tag)) await provider.cancelByTag(tag);
  }
  for (const item of items) {
    const known = scheduled.get(String(item.id)) ?? [];
    // What has just fallen due is about to be shown.
    const isDue = known.some((time) => time <= now);
    const isMissing = findTimes(item, known.length > 0).some((time) => time > now && !known.includes(time));
    if (isMissing && !isDue) await reschedule(item);
  }
}

function requestFor({ id, title }: Pick<Reminder, "id" | "title">, moment = ownMoment) {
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
