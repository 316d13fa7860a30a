import type { City } from "./city";

/** The phone's hours east of UTC at a moment. */
export const phoneTimeZone = (moment: Date): number => -moment.getTimezoneOffset() / 60;

/**
 * A city's hours east of UTC on a day. Cities have one offset for the whole year: where the phone's own zone has the same
 * standard time, the phone knows when there is summer time.
 */
export const timeZoneIn = (city: City, date: Date): number =>
  hasClockOf(city, date) ? phoneTimeZone(noonOf(date)) : city.timezone;

function hasClockOf({ timezone }: City, date: Date): boolean {
  const year = date.getFullYear();
  const standardTime = Math.min(phoneTimeZone(new Date(year, 0, 1)), phoneTimeZone(new Date(year, 6, 1)));
  return standardTime === timezone;
}

/** How many hours the phone's clock is ahead of a city's on a day. Without a network, it stays as it was at home. */
export const phoneAheadOf = (city: City, date: Date): number =>
  phoneTimeZone(noonOf(date)) - timeZoneIn(city, date);

const noonOf = (date: Date): Date => new Date(date.getFullYear(), date.getMonth(), date.getDate(), 12);
