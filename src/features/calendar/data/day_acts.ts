import { assetDatabases } from "../../../core/database/asset_databases";
import { openPrebuiltDatabase } from "../../../core/database/open_databases";
import type { ReligiousPracticeType } from "../../../core/links/parse_app_link";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { DataSyncManager } from "../../../core/sync/data_sync_manager";
import {
  type CalendarDate,
  convertDateToCalendarSystem,
  julianDayOfCalendarDate,
} from "../../../dates/calendar_date";
import { julianDayFromGregorianDate } from "../../../dates/gregorian_calendar";
import { localizedMapValue } from "../../../l10n/localized_map_value";
import { religiousPracticesSync } from "./sync_religious_practices";

/** What tradition recommends for a day. */
export interface DayAct {
  readonly id: number;
  readonly name: string;
  /** The prayer that belongs to it. */
  readonly prayerId: number | null;
  /** The address of a file about it. */
  readonly file: string | null;
}

export type DayActs = Readonly<Record<ReligiousPracticeType, readonly DayAct[]>>;

interface ActRow extends Omit<DayAct, "name"> {
  readonly name: string;
  readonly day: number | null;
  readonly month: number | null;
  readonly week: number | null;
  readonly weekDay: number | null;
  readonly isSpecial: number;
}

/** The acts that fall on a day, by what they go by. The special ones are among the daily ones too. */
export async function loadDayActs(date: CalendarDate): Promise<DayActs> {
  const { month, day } = convertDateToCalendarSystem(date, "Hijri");
  const weekDay = actWeekday(date);
  const week = gregorianWeekOfYear(date);
  const database = await openPrebuiltDatabase(assetDatabases.calendar);
  const hasActs = (await database.query("SELECT 1 FROM religious_practices LIMIT 1")).length > 0;
  if (!hasActs && !hasFetched) await fetchActs();
  const rows = await database.query<ActRow>(
    "SELECT * FROM religious_practices WHERE month = ? OR weekDay = ? OR week = ? ORDER BY id",
    [month, weekDay, week],
  );
  const pick = (fits: (row: ActRow) => boolean) =>
    rows
      .filter(fits)
      .map((row) => ({ ...row, name: localizedMapValue({ ...row }, "name")! }) satisfies DayAct);
  const isOfDay = (row: ActRow) => row.month === month && row.day === day;
  const isOfWeekday = (row: ActRow) => row.weekDay === weekDay;
  return {
    daily: pick(isOfDay),
    weekly: [...pick(isOfWeekday), ...pick((row) => row.week === week && !isOfWeekday(row))],
    monthly: pick((row) => row.month === month && row.day === null),
    special: pick((row) => isOfDay(row) && row.isSpecial === 1),
  };
}

/** Whoever finds none after that has learnt that the service has none. */
let hasFetched = false;

/** For a new phone, and where the service was not to be had at the start. */
async function fetchActs(): Promise<void> {
  const failure = await serviceRegistry.get(DataSyncManager).runEntitySyncJob(religiousPracticesSync);
  if (failure !== undefined) throw failure;
  hasFetched = true;
}

/** As the acts count them: from 1 for Sunday to 7 for Saturday. */
const actWeekday = (date: CalendarDate) => ((julianDayOfCalendarDate(date) + 1) % 7) + 1;

/** The week, from Monday on, counted from that of January the first. */
function gregorianWeekOfYear(date: CalendarDate): number {
  const { year } = convertDateToCalendarSystem(date, "Gregorian");
  const newYear = julianDayFromGregorianDate(year, 1, 1);
  return Math.floor((julianDayOfCalendarDate(date) - newYear + (newYear % 7)) / 7) + 1;
}
