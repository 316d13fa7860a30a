import { text } from "../l10n/texts";

/** A day of the week that begins on Saturday. */
export interface WeekdayEntry {
  /** From 1 for Saturday to 7 for Friday. */
  readonly number: number;
  readonly fullName: string;
  readonly shortName: string;
  /** From 1 for Monday to 7 for Sunday. */
  readonly weekday: number;
}

/** The week, from Saturday on, with the names of the app's language. */
export function weekdayEntries(): readonly WeekdayEntry[] {
  const names = [
    [text("saturday"), text("abrv_saturday")],
    [text("sunday"), text("abrv_sunday")],
    [text("monday"), text("abrv_monday")],
    [text("tuesday"), text("abrv_tuesday")],
    [text("wednesday"), text("abrv_wednesday")],
    [text("thursday"), text("abrv_thursday")],
    [text("friday"), text("abrv_friday")],
  ] as const;
  return names.map(([fullName, shortName], index) => ({
    number: index + 1,
    fullName,
    shortName,
    weekday: reminderWeekdayToDateTimeWeekday(index),
  }));
}

/** From the count of the stored reminders, 0 for Saturday, to 1 for Monday up to 7 for Sunday. */
export function reminderWeekdayToDateTimeWeekday(weekday: number): number {
  return ((weekday + 5) % 7) + 1;
}

/** As `reminderWeekdayToDateTimeWeekday`; null for 7, by which the weekly schedules mean every day. */
export function weeklyEntryWeekday(weekday: number): number | null {
  return weekday === 7 ? null : reminderWeekdayToDateTimeWeekday(weekday);
}
