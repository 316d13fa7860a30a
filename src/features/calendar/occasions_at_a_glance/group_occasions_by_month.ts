import type { PlacedOccasion } from "../../../dates/calendar_occasion";
import { formatCalendarDatePattern } from "../../../dates/format_calendar_date";
import { groupBy } from "../../../platform/collections/group_by";

interface OccasionDayGroup {
  readonly day: number;
  /** With its weekday. */
  readonly name: string;
  readonly occasions: readonly PlacedOccasion[];
}

export interface OccasionMonthGroup {
  readonly month: number;
  /** With its year: in winter, who looks for the spring means the next one. */
  readonly name: string;
  readonly days: readonly OccasionDayGroup[];
}

/** The occasions of a year by month and day, in the order in which they come. */
export function groupOccasionsByMonth(occasions: readonly PlacedOccasion[]): OccasionMonthGroup[] {
  return [...groupBy(occasions, ({ date }) => date.month)].map(([month, ofMonth]) => ({
    month,
    name: formatCalendarDatePattern(ofMonth[0]!.date, "MMMM yyyy"),
    days: [...groupBy(ofMonth, ({ date }) => date.day)].map(([day, ofDay]) => ({
      day,
      name: formatCalendarDatePattern(ofDay[0]!.date, "EEEE d MMMM"),
      occasions: ofDay,
    })),
  }));
}
