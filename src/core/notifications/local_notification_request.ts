import type { NotificationAction } from "../../platform/notifications/notification_content";

/** What a feature asks to be shown. */
export interface LocalNotificationRequest {
  /** Scheduling again under the same id replaces the earlier notification of the feature. */
  readonly id?: number;
  readonly title: string;
  readonly body: string;
  /** The feature's own key, by which it cancels: the row of a note or a reminder, say. */
  readonly tag?: string;
  /** Comes back when the notification is tapped. */
  readonly data?: Readonly<Record<string, string>>;
  readonly actions?: readonly NotificationAction[];
  readonly category?: "reminder" | "alarm";
  readonly wakeUpScreen?: boolean;
  /** Rings like an alarm: the alarm category, a critical alert, the screen woken up, not to be swiped away. */
  readonly alarm?: boolean;
}

/** The times of a repeating notification. */
export interface NotificationRepeatRule {
  readonly hour: number;
  readonly minute: number;
  readonly second?: number;
  /** Monday 1 to Sunday 7; empty for every day. */
  readonly weekdays: readonly number[];
  /** It never comes before this moment; without one it begins at once. */
  readonly firstAt?: Date;
  readonly endAt?: Date;
  readonly repeat?: number;
}
