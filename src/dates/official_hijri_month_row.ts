import { julianDayOfDateTime } from "./calendar_date_time";
import { gregorianPartsFromJulianDay } from "./gregorian_calendar";
import type { OfficialHijriMonth } from "./official_hijri_month";
import { parseIsoDateTime } from "./parse_iso_date_time";

/** A row of the table `hijriDates`. The days are texts of their local midnight. */
export interface OfficialHijriMonthRow {
  readonly year: number;
  readonly month: number;
  readonly countDays: number;
  /** The day before the month's first one. */
  readonly from: string;
  /** The month's last day. */
  readonly to: string;
}

export function officialHijriMonthToRow(announced: OfficialHijriMonth): OfficialHijriMonthRow {
  const { year, month, countDays, lastDay } = announced;
  return { year, month, countDays, from: midnightText(lastDay - countDays), to: midnightText(lastDay) };
}

function midnightText(julianDay: number): string {
  const { year, month, day } = gregorianPartsFromJulianDay(julianDay);
  return `${year}-${String(month).padStart(2, "0")}-${String(day).padStart(2, "0")}T00:00:00.000`;
}

/** The months of the rows, without those that can't be read. */
export function officialHijriMonthsFromRows(
  rows: readonly Readonly<Record<string, unknown>>[],
): OfficialHijriMonth[] {
  return rows.flatMap(({ year, month, countDays, to }) => {
    const lastDay = typeof to === "string" ? parseIsoDateTime(to) : null;
    return typeof year === "number" && typeof month === "number" && typeof countDays === "number" && lastDay
      ? [{ year, month, countDays, lastDay: julianDayOfDateTime(lastDay) }]
      : [];
  });
}
