import { currentLanguage } from "../l10n/language";

/** The calendars, in the order by which stored records number them. */
export const calendarSystems = [
  /** The solar Hijri calendar. */
  "Shamsi",
  /** The official lunar Hijri calendar: the months as announced, where they are known. */
  "Hijri",
  /** The computed lunar Hijri calendar. */
  "IslamicHijri",
  "Gregorian",
] as const;

export type CalendarSystem = (typeof calendarSystems)[number];

const languageCalendars = {
  fa: ["Shamsi", "Gregorian", "Hijri"],
  ar: ["Hijri", "Gregorian", "Shamsi"],
  en: ["Gregorian", "Hijri", "Shamsi"],
  ur: ["Gregorian", "Hijri", "Shamsi"],
} as const satisfies Record<string, readonly CalendarSystem[]>;

/** The three calendars in which a day is shown, the one of the app's language first. */
export function calendarOrderForLanguage(): readonly [CalendarSystem, CalendarSystem, CalendarSystem] {
  return languageCalendars[currentLanguage().code];
}

export function defaultCalendarForLanguage(): CalendarSystem {
  return calendarOrderForLanguage()[0];
}

/** Its months follow the moon. */
export const isLunar = (system: CalendarSystem): boolean => system === "Hijri" || system === "IslamicHijri";
