import { text } from "../../../l10n/texts";

/** When a reminder can ring, in minutes before its time. */
export const alertMinutes = [0, 10, 30, 60, 120, 180, 10_080] as const;

export function alertLabel(minutes: number): string {
  const labels: Readonly<Record<number, string>> = {
    0: text("at_that_moment"),
    10: text("ten_minutes_ago"),
    30: text("thirty_minutes_ago"),
    60: text("one_hour_ago"),
    120: text("two_hours_ago"),
    180: text("three_hours_ago"),
    10080: text("one_week_ago"),
  };
  return labels[minutes] ?? "";
}

/** The categories by their stored numbers, from 1 on. */
export const reminderCategories = (): readonly { value: number; label: string }[] =>
  [
    text("meeting"),
    text("birthday"),
    text("installment"),
    text("anniversary"),
    text("quran_session"),
    text("khums"),
    text("medication"),
    text("others"),
  ].map((label, place) => ({ value: place + 1, label }));

export const categoryLabel = (id: number | null): string =>
  reminderCategories().find(({ value }) => value === id)?.label ?? text("without_category");
