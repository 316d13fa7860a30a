import { nextReminderTime } from "../data/next_reminder_time";
import type { ReminderEntries } from "../records/reminder";
import { alertLabel } from "../records/reminder_choices";

/** Says when a reminder that is being saved won't ring although its form looks like it; nothing when there is no such time. */
export function describeSilence({ reminderTime, alerts, rule }: ReminderEntries): string | undefined {
  const early = alerts.filter((minutes) => minutes > 0);
  const late = early.filter((minutes) => reminderTime - minutes * 60_000 <= Date.now());
  const isOnlyOnce =
    rule !== undefined && nextReminderTime({ id: 0, reminderTime, rule }, reminderTime) === undefined;
  const sentences = [
    isOnlyOnce && "تکرار پیش از بار دوم تمام می‌شود و یادآوری فقط یک بار زنگ می‌زند.",
    late.length > 0 && `زمان این هشدار گذشته است: ${late.map(alertLabel).join("، ")}.`,
    rule && !isOnlyOnce && early.length > 0 && "هشدار پیش از زمان یادآوری فقط برای بار اول است.",
  ];
  return sentences.filter(Boolean).join("\n") || undefined;
}
