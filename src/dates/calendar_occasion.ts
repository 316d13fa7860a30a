import { localizedMapValue } from "../l10n/localized_map_value";
import { type CalendarDate, initCalendarDate } from "./calendar_date";
import { type CalendarSystem, defaultCalendarForLanguage } from "./calendar_system";
import { calendars } from "./calendars";
import { compareCalendarDays } from "./compare_calendar_dates";

/** A day that returns every year in its own calendar. */
export interface CalendarOccasion {
  readonly id: number;
  readonly type: CalendarSystem;
  readonly month: number;
  readonly day: number;
  readonly name: string | null;
  readonly isHoliday: boolean;
}

/** An occasion on one of its days, in the calendar of the app's language. */
export interface PlacedOccasion extends CalendarOccasion {
  readonly date: CalendarDate;
}

/** Reads the rows of the table `calendar_events`, without those that name no day. */
export function parseCalendarOccasions(
  rows: readonly Readonly<Record<string, unknown>>[],
): CalendarOccasion[] {
  return rows.flatMap((row) => {
    const { id, type, month, day, isHoliday } = row;
    const isDay =
      (type === "Shamsi" || type === "Hijri" || type === "Gregorian") &&
      typeof id === "number" &&
      typeof month === "number" &&
      typeof day === "number" &&
      month >= 1 &&
      month <= 12;
    if (!isDay) return [];
    return [
      { id, type, month, day, name: localizedMapValue(row, "name") ?? null, isHoliday: isHoliday !== 0 },
    ];
  });
}

/**
 * The occasions on their days in a year of the user's calendar, the earliest first. An occasion of another
 * calendar may fall twice in the year, or not at all. One on the last day of a month that is a day shorter
 * this time stays on the month's last day.
 */
export function placeOccasionsInYear(occasions: readonly CalendarOccasion[], year: number): PlacedOccasion[] {
  const system = defaultCalendarForLanguage();
  const calendar = calendars[system];
  const firstDay = calendar.toJulianDay(year, 1, 1);
  const lastDay = calendar.toJulianDay(year, 12, calendar.daysInMonth(year, 12));
  const placed: PlacedOccasion[] = [];
  for (const occasion of occasions) {
    const own = calendars[occasion.type];
    const lastYear = own.fromJulianDay(lastDay).year;
    for (let ownYear = own.fromJulianDay(firstDay).year; ownYear <= lastYear; ownYear += 1) {
      const day = Math.min(occasion.day, own.daysInMonth(ownYear, occasion.month));
      const julianDay = own.toJulianDay(ownYear, occasion.month, day);
      if (julianDay < firstDay || julianDay > lastDay) continue;
      const parts = calendar.fromJulianDay(julianDay);
      const date = initCalendarDate(system, parts.year, parts.month, parts.day);
      placed.push({ ...occasion, date });
    }
  }
  return placed.sort((a, b) => compareCalendarDays(a.date, b.date));
}
