import { type Reminder, type ReminderEntries, reminderColors } from "../records/reminder";

/** As on the screen: the time of a new reminder has still to be chosen. */
export interface ReminderForm extends Omit<ReminderEntries, "reminderTime"> {
  readonly reminderTime: number | undefined;
  /** That of the reminder which is changed. */
  readonly id?: number;
  /** Names the row. It is there from the moment when the user saves. */
  readonly createdAt?: number;
}

export const newReminder: ReminderForm = {
  title: "",
  description: null,
  location: null,
  link: null,
  reminderTime: undefined,
  color: reminderColors[0].id,
  categoryId: null,
  alerts: [0],
  repeats: false,
  createdAt: undefined,
};

export const reminderFormOf = (reminder: Reminder | undefined): string =>
  reminder ? `reminder ${reminder.id}` : "reminder";
export const isReminderForm = (form: string): boolean => /^reminder( \d+)?$/.test(form);

/** What is stored of a form that has a title and a time. */
export function readReminderForm(form: ReminderForm): ReminderEntries {
  const clean = (entry: string | null) => entry?.trim() || null;
  return {
    title: form.title.trim(),
    description: clean(form.description),
    location: clean(form.location),
    link: clean(form.link),
    reminderTime: form.reminderTime!,
    color: form.color,
    categoryId: form.categoryId,
    alerts: form.alerts,
    repeats: form.repeats,
    rule: form.repeats ? form.rule : undefined,
  };
}
