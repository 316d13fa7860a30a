import { calendarDateMonthName } from "../../../dates/calendar_names";
import type { PlacedOccasion } from "../../../dates/calendar_occasion";
import { groupBy } from "../../../platform/collections/group_by";

interface OccasionDayGroup {
  readonly day: number;
  readonly occasions: readonly PlacedOccasion[];
}

export interface OccasionMonthGroup {
  readonly month: number;
  readonly name: string;
  readonly days: readonly OccasionDayGroup[];
}

/** The occasions of a year by month and day, in the order in which they come. */
export function groupOccasionsByMonth(occasions: readonly PlacedOccasion[]): OccasionMonthGroup[] {
  return [...groupBy(occasions, ({ date }) => date.month)].map(([month, ofMonth]) => ({
    month,
    name: calendarDateMonthName(ofMonth[0]!.date),
    days: [...groupBy(ofMonth, ({ date }) => date.day)].map(([day, ofDay]) => ({
      day,
      occasions: ofDay,
    })),
  }));
}
