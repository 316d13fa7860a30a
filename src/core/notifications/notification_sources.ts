import type { ScreenTaking } from "../navigation/navigator";
import type { NotificationFeature } from "./notification_channels";

interface NotificationSource {
  /** In the payloads of notifications that are on phones: it must never change. */
  readonly provider: string;
  /** What a tap opens. Without one, the notification's data say it. */
  readonly screen?: ScreenTaking;
  /** The same, of what the notification's tag is the id. */
  readonly taggedScreen?: ScreenTaking<{ id: number }>;
}

/** The features that raise notifications, and where these lead. */
export const notificationSources: Readonly<Record<NotificationFeature, NotificationSource>> = {
  reminder: { provider: "ReminderNotificationProvider", taggedScreen: "ReminderDetailsScreen" },
  note: { provider: "NoteNotificationProvider", taggedScreen: "NotifiedNoteScreen" },
  course: { provider: "CourseNotificationProvider", screen: "MyCourseEntryScreen" },
  prayer: { provider: "PrayerNotificationProvider" },
  quran: { provider: "QuranNotificationProvider" },
  abstinence: { provider: "AbstinenceNotificationProvider" },
};
