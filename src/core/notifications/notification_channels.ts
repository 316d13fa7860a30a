/** A kind of notification that the user can tell apart and switch off in the phone's settings. */
export interface NotificationChannel {
  readonly key: string;
  readonly name: string;
  readonly description: string;
  readonly groupKey?: string;
  readonly importance?: "high" | "maximum";
  readonly ringtone?: "alarm" | "notification";
  /** Whether it sounds and vibrates, where the user's settings for the feature do not decide that. */
  readonly playSound?: boolean;
  readonly vibration?: boolean;
  readonly soundSource?: string;
  readonly vibrationPattern?: readonly number[];
  readonly criticalAlerts?: boolean;
  readonly locked?: boolean;
}

const callingPattern = [0, 500, 200, 200, 200, 200];

export const notificationChannels = {
  reminder: {
    key: "reminder_channel_app",
    name: "کانال اعلان بخش یادآوری",
    description: "شامل تمامی اعلانات یادآوری",
    groupKey: "reminder",
    importance: "maximum",
    ringtone: "alarm",
    vibration: true,
    criticalAlerts: true,
    locked: true,
  },
  note: {
    key: "reminder_channel_app",
    name: "کانال اعلان بخش یادداشت",
    description: "شامل تمام اعلانات یادداشت‌ها",
    groupKey: "reminder",
    importance: "high",
    ringtone: "alarm",
    vibration: true,
    criticalAlerts: true,
    locked: true,
  },
  course: {
    key: "course_notification",
    name: "کانال اعلان بخش دوره",
    description: "این کانال برای اعلان بخش دوره می‌باشد.",
    groupKey: "course",
    importance: "maximum",
    ringtone: "notification",
    vibration: true,
    criticalAlerts: true,
  },
  prayer: {
    key: "scheduled_notifications_prayer",
    name: "کانال اعلان بخش دعا",
    description: "شامل تمامی اعلانات بخش دعا",
    groupKey: "payer",
    soundSource: "resource://raw/kabotar",
    playSound: true,
    vibrationPattern: callingPattern,
  },
  quran: {
    key: "scheduled_notifications_quran",
    name: "کانال اعلانات قرآن",
    description: "شامل تمامی اعلانات قرآن",
    groupKey: "quran",
    playSound: true,
    vibrationPattern: callingPattern,
  },
  abstinence: {
    key: "scheduled_notifications_abstinence",
    name: "کانال اعلان بخش چله",
    description: "شامل تمامی اعلانات بخش چله",
    groupKey: "abstinence",
    playSound: true,
    vibrationPattern: callingPattern,
  },
} as const satisfies Record<string, NotificationChannel>;

/** The features that raise notifications, each through a channel of its own. */
export type NotificationFeature = keyof typeof notificationChannels;
