/** The key of the button that only closes a notification. Any other one opens the app. */
export const dismissAction = "close";

export interface NotificationAction {
  readonly key: string;
  readonly label: string;
}

/**
 * What a phone can be told of a notification. A browser takes the texts, `tag`, `silent`, `vibrationPattern`, `payload`,
 * `actions` and `locked`, and knows nothing of the others: they change nothing there.
 */
export interface NotificationContent {
  readonly channelKey: string;
  /** Takes the place of an earlier one with the same tag. */
  readonly tag?: string;
  readonly groupKey?: string;
  readonly importance?: "high" | "maximum";
  readonly silent?: boolean;
  readonly sound?: string;
  /** Milliseconds of rest and of vibration in turn; empty for none, absent for the phone's own way. */
  readonly vibrationPattern?: readonly number[];
  readonly title: string;
  readonly body: string;
  /** What the app finds again when it lists the schedules or when the notification is tapped. */
  readonly payload: Readonly<Record<string, string>>;
  readonly actions?: readonly NotificationAction[];
  readonly category?: "reminder" | "alarm";
  readonly wakeUpScreen?: boolean;
  readonly criticalAlert?: boolean;
  readonly locked?: boolean;
}

/** When a notification comes: once, or again and again at a time of the day where the user is. */
export type NotificationSchedule =
  | {
      readonly at: number;
      /** What was missed is not shown any more from this moment on. */
      readonly until?: number;
    }
  | {
      readonly secondOfDay: number;
      /** Monday 1 to Sunday 7; empty for every day. */
      readonly weekdays: readonly number[];
      /** It never comes before this moment. */
      readonly from?: number;
      readonly until?: number;
      readonly times?: number;
    };

export interface ScheduledNotification {
  readonly id: number;
  readonly content: NotificationContent;
  readonly schedule: NotificationSchedule;
  /** The next time, in milliseconds since the epoch. */
  readonly next: number;
}
