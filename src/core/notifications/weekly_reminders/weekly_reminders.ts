import { text } from "../../../l10n/texts";
import { serviceRegistry } from "../../registry/service_registry";
import type { LocalNotificationRequest } from "../local_notification_request";
import { NotificationManager } from "../notification_manager";
import type { WeekNotifySchedule } from "./week_notify_schedule";

/** A devotion of which the user can be reminded week by week. */
export interface WeeklyReminder {
  /** The numbers by which the service knows it. */
  readonly projectId: number;
  readonly type: number;
  readonly feature: "prayer" | "quran";
  /** Whether it may come several times a day. */
  readonly hasExtraTimes: boolean;
  readonly request: () => LocalNotificationRequest;
}

export const ahdPrayerReminder: WeeklyReminder = {
  projectId: 164,
  type: 2,
  feature: "prayer",
  hasExtraTimes: false,
  request: () => ({
    title: text("ahd_reminder"),
    body: text("ahd_notice"),
    data: { type: "prayer_alarm" },
    category: "reminder",
    wakeUpScreen: true,
  }),
};

export const quranCompletionReminder: WeeklyReminder = {
  projectId: 171,
  type: 1,
  feature: "quran",
  hasExtraTimes: true,
  request: () => ({
    title: text("quran_reminder"),
    body: text("notice_quran"),
    data: { type: "quran_alarm" },
    wakeUpScreen: true,
  }),
};

/** Puts the local notifications of a schedule in the place of those that the reminder had. */
export function rescheduleWeeklyReminder(
  { feature, hasExtraTimes, request }: WeeklyReminder,
  { dayEntries, extraTimes }: WeekNotifySchedule,
): Promise<void> {
  const provider = serviceRegistry.get(NotificationManager).findNotificationProvider(feature);
  return provider.replaceAll(async () => {
    for (const { weekday, time } of hasExtraTimes ? [...dayEntries, ...extraTimes] : dayEntries) {
      const weekdays = weekday === null ? [] : [weekday];
      // Not from this moment on: the phone's clock may be ahead.
      await provider.scheduleLocalNotification(request(), { ...time, weekdays, firstAt: new Date(0) });
    }
  });
}
