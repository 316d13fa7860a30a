import { assetDatabases } from "../../../core/database/asset_databases";
import { openPrebuiltDatabase } from "../../../core/database/open_databases";
import { type CalendarDate, convertDateToCalendarSystem } from "../../../dates/calendar_date";
import {
  type PlacedOccasion,
  parseCalendarOccasions,
  placeOccasionsInYear,
} from "../../../dates/calendar_occasion";
import { defaultCalendarForLanguage } from "../../../dates/calendar_system";
import { compareCalendarDays } from "../../../dates/compare_calendar_dates";
import { currentLanguage } from "../../../l10n/language";
import { calendarChanges } from "./calendar_changes";

type Kind = "common" | "couples";

const conditions: Readonly<Record<Kind, string>> = { common: "isCouples = 0", couples: "isCouples = 1" };

const placedYears = new Map<string, Promise<readonly PlacedOccasion[]>>();
calendarChanges.subscribe(() => placedYears.clear());

/** The occasions on their days in a year of the user's calendar. They are kept until there are new ones. */
function loadYear(kind: Kind, year: number): Promise<readonly PlacedOccasion[]> {
  const key = `${kind} ${currentLanguage().code} ${year}`;
  const known = placedYears.get(key);
  if (known) return known;
  const placed = readYear(kind, year);
  placedYears.set(key, placed);
  placed.catch(() => placedYears.get(key) === placed && placedYears.delete(key));
  return placed;
}

async function readYear(kind: Kind, year: number): Promise<readonly PlacedOccasion[]> {
  const database = await openPrebuiltDatabase(assetDatabases.calendar);
  const rows = await database.query(`SELECT * FROM calendar_events WHERE ${conditions[kind]}`);
  return placeOccasionsInYear(parseCalendarOccasions(rows), year);
}

export const loadYearOccasions = (year: number) => loadYear("common", year);

export const loadYearHolidays = async (year: number) =>
  (await loadYearOccasions(year)).filter(({ isHoliday }) => isHoliday);

/** The holidays in the month of a date of the user's calendar. */
export const loadMonthHolidays = async (date: CalendarDate) =>
  (await loadYearHolidays(date.year)).filter((holiday) => holiday.date.month === date.month);

export const loadDayOccasions = (date: CalendarDate) => loadDay("common", date);

export const loadDaySpouseOccasions = (date: CalendarDate) => loadDay("couples", date);

async function loadDay(kind: Kind, date: CalendarDate): Promise<readonly PlacedOccasion[]> {
  const day = convertDateToCalendarSystem(date, defaultCalendarForLanguage());
  const occasions = await loadYear(kind, day.year);
  return occasions.filter((occasion) => compareCalendarDays(occasion.date, day) === 0);
}
