import type { Calendar } from "./calendar";
import type { CalendarSystem } from "./calendar_system";
import { computedHijriCalendar } from "./computed_hijri_calendar";
import { gregorianCalendar } from "./gregorian_calendar";
import { officialHijriCalendar } from "./official_hijri_calendar";
import { shamsiCalendar } from "./shamsi_calendar";

export const calendars: Readonly<Record<CalendarSystem, Calendar>> = {
  Shamsi: shamsiCalendar,
  Hijri: officialHijriCalendar,
  IslamicHijri: computedHijriCalendar,
  Gregorian: gregorianCalendar,
};
