import { openApplicationDatabase } from "../../../core/database/open_databases";
import type { SqlValue } from "../../../platform/database/database";
import type { Reminder, ReminderEntries } from "../records/reminder";
import { alertMinutes } from "../records/reminder_choices";
import { repeatRuleFromText, repeatRuleToText } from "../records/repeat_rule";
import { holdsWords } from "./holds_words";
import { cancelNotifications, rescheduleReminder } from "./notifications";
import { tellRowChange } from "./row_changes";
import { readTime, writeTime } from "./set_time";
import { writeRow } from "./write_row";

interface ReminderRow extends Omit<Reminder, "alerts" | "repeats" | "rule"> {
  readonly alertEnabled: number | null;
  readonly alertTimes: string | null;
  readonly repeatSettings: string | null;
  readonly timezoneOffset: number | null;
}

/** As the table has it. */
interface StoredReminder extends Reminder {
  /** Its first time in the time zone where it was set. */
  readonly originalTime: number;
}

const columns = `id, title, description, location, link, reminderTime, color, categoryId, alertEnabled, alertTimes,
  repeatSettings, timezoneOffset`;

export async function listReminders(): Promise<StoredReminder[]> {
  const database = await openApplicationDatabase();
  const rows = await database.query<ReminderRow>(
    `SELECT ${columns} FROM reminders WHERE deletedAt IS NULL AND reminderTime IS NOT NULL ORDER BY reminderTime`,
  );
  return rows.map(readReminder);
}

export const searchReminders = async (words: string): Promise<Reminder[]> =>
  (await listReminders()).filter(holdsWords(words));

/** Nothing when it has been deleted, here or on another phone. */
export async function findReminder(id: number): Promise<Reminder | undefined> {
  const database = await openApplicationDatabase();
  const [row] = await database.query<ReminderRow>(
    `SELECT ${columns} FROM reminders WHERE deletedAt IS NULL AND id = ?`,
    [id],
  );
  return row && readReminder(row);
}

/** Writes a new reminder, or one anew whose row has gone while it was open. `createdAt` names a new row. */
export async function saveReminder(
  entries: ReminderEntries,
  id?: number,
  createdAt?: number,
): Promise<Reminder> {
  const values = { ...writeReminder(entries), updatedAt: Date.now() };
  const saved = { ...entries, id: await writeRow("reminders", values, { id, createdAt }) };
  tellRowChange();
  await rescheduleReminder(saved);
  return saved;
}

/** The row stays until the service has heard of it. */
export async function deleteReminder(id: number): Promise<void> {
  const database = await openApplicationDatabase();
  await database.execute("UPDATE reminders SET deletedAt = ? WHERE id = ?", [Date.now(), id]);
  tellRowChange();
  await cancelNotifications("reminder", id);
}

function readReminder(stored: ReminderRow): StoredReminder {
  const { alertEnabled, alertTimes, repeatSettings, timezoneOffset, ...row } = stored;
  return {
    ...row,
    title: row.title ?? "",
    reminderTime: readTime(stored)!,
    originalTime: stored.reminderTime,
    alerts: readAlerts(alertTimes),
    repeats: alertEnabled === 1,
    rule: repeatRuleFromText(repeatSettings),
  };
}

/** A damaged text gives no alerts, an unknown alert is left out. */
function readAlerts(text: string | null): number[] {
  try {
    const stored: unknown = JSON.parse(text ?? "[]");
    const minutes = Array.isArray(stored) ? stored.map((alert) => alert?.minutes) : [];
    return alertMinutes.filter((known) => minutes.includes(known));
  } catch {
    return [];
  }
}

export const writeAlerts = (alerts: readonly number[]): string =>
  JSON.stringify(alerts.map((minutes) => ({ minutes })));

function writeReminder({ alerts, repeats, rule, ...entries }: ReminderEntries): Record<string, SqlValue> {
  const { title, description, location, link, reminderTime, color, categoryId } = entries;
  return {
    ...{ title, description, location, link, color, categoryId },
    ...writeTime(reminderTime),
    alertEnabled: Number(repeats),
    alertTimes: writeAlerts(alerts),
    repeatSettings: rule ? repeatRuleToText(rule) : null,
  };
}
