import { lunarMonthStartJulianDay } from "./computed_hijri_calendar";
import { lunarCalendar, lunationOfMonth } from "./lunar_calendar";
import type { OfficialHijriMonth } from "./official_hijri_month";

/** How many months may pass until the announced months and the computed ones run together again. */
const seamMonths = 36;

/** The first days of the months that the announced months settle; all others are computed. */
let officialStarts: ReadonlyMap<number, number> = new Map();

export const officialHijriCalendar = lunarCalendar(
  (lunation) => officialStarts.get(lunation) ?? lunarMonthStartJulianDay(lunation),
);

/** Makes the official lunar calendar follow these months, and the computed calendar where they have none. */
export function setOfficialHijriMonths(months: readonly OfficialHijriMonth[]): void {
  officialStarts = layOutMonths(announcedStarts(months));
}

/** The first days that the announced months give: their own, and that of the month after each. */
function announcedStarts(months: readonly OfficialHijriMonth[]): Map<number, number> {
  const announced = new Map<number, OfficialHijriMonth>();
  for (const month of months) {
    const lunation = lunationOfMonth(month.year, month.month);
    const computedLastDay = lunarMonthStartJulianDay(lunation + 1) - 1;
    // A last day that lies nearer to that of another month is a slip, and would tear the calendar apart.
    const plausible = Math.abs(month.lastDay - computedLastDay) < 15;
    if (plausible && !announced.has(lunation)) announced.set(lunation, month);
  }
  const starts = new Map<number, number>();
  for (const [lunation, { lastDay, countDays }] of announced) {
    starts.set(lunation + 1, lastDay + 1);
    if (!announced.has(lunation - 1)) starts.set(lunation, lastDay + 1 - countDays);
  }
  return starts;
}

/**
 * Fills in the months around and between the announced ones, so that each begins where the one before ends.
 * A month begins on its computed day when this leaves all months 29 or 30 days, else as near as can be.
 */
function layOutMonths(announced: Map<number, number>): ReadonlyMap<number, number> {
  if (announced.size === 0) return announced;
  const starts = new Map(announced);
  for (const lunation of [
    Math.min(...announced.keys()) - seamMonths,
    Math.max(...announced.keys()) + seamMonths,
  ]) {
    starts.set(lunation, lunarMonthStartJulianDay(lunation));
  }
  const settled = [...starts].sort(([a], [b]) => a - b);
  for (const [index, [next, nextStart]] of settled.entries()) {
    if (index === 0) continue;
    let [lunation, start] = settled[index - 1]!;
    for (lunation += 1; lunation < next; lunation += 1) {
      const monthsLeft = next - lunation;
      start = clamp(lunarMonthStartJulianDay(lunation), start + 29, start + 30);
      start = clamp(start, nextStart - 30 * monthsLeft, nextStart - 29 * monthsLeft);
      starts.set(lunation, start);
    }
  }
  return starts;
}

function clamp(value: number, low: number, high: number): number {
  return Math.min(Math.max(value, low), high);
}
