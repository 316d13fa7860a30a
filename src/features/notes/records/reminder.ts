import type { RepeatRule } from "./repeat_rule";

/** What the user sets of a reminder. */
export interface ReminderEntries {
  readonly title: string;
  readonly description: string | null;
  readonly location: string | null;
  readonly link: string | null;
  /** Its first time, in milliseconds since the epoch. */
  readonly reminderTime: number;
  /** One of `reminderColors`. */
  readonly color: number;
  readonly categoryId: number | null;
  /** How many minutes before its time it rings. */
  readonly alerts: readonly number[];
  /** Whether it is to repeat; the rule may still be missing. */
  readonly repeats: boolean;
  readonly rule?: RepeatRule;
}

export interface Reminder extends ReminderEntries {
  readonly id: number;
}

/** By the numbers under which they are stored, in the order in which they are offered. */
export const reminderColors = [
  { id: 3, color: "#17ccb9" },
  { id: 1, color: "#ffd87c" },
  { id: 2, color: "#ed9af9" },
  { id: 0, color: "#c5e794" },
] as const;

export const colorOfReminder = ({ color }: Pick<Reminder, "color">): string =>
  (reminderColors.find(({ id }) => id === color) ?? reminderColors[0]).color;
