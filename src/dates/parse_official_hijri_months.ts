import type { OfficialHijriMonth } from "./official_hijri_month";
import { julianDayFromShamsiDate } from "./shamsi_calendar";
import { isValidDatePartsInCalendar } from "./valid_calendar_date";

/**
 * Reads the months that the server announces: by lunar year, then by four digits for the month and its number
 * of days, the solar date of the month's last day in eight digits. Fails when any of it can't be read.
 */
export function parseOfficialHijriMonths(answer: object): OfficialHijriMonth[] {
  return Object.entries(answer).flatMap(([year, months]) => {
    // A year without months comes as an empty list.
    if (typeof months !== "object" || months === null) return [];
    return Object.entries(months)
      .map(([key, lastDay]) => parseMonth(year, key, String(lastDay)))
      .filter((month) => month !== null);
  });
}

function parseMonth(yearText: string, key: string, lastDay: string): OfficialHijriMonth | null {
  const year = Number(yearText);
  const [, month = 0, countDays = 0] = (/^(\d\d)(\d\d)$/.exec(key) ?? []).map(Number);
  // The server marks a month that isn't announced yet by a length that no month has.
  if (month > 0 && countDays !== 29 && countDays !== 30) return null;
  const [, ...solarDate] = (/^(\d{4})(\d\d)(\d\d)$/.exec(lastDay) ?? []).map(Number);
  const [solarYear = 0, solarMonth = 0, solarDay = 0] = solarDate;
  const isSolarDate = isValidDatePartsInCalendar("Shamsi", solarYear, solarMonth, solarDay);
  if (!(year > 0) || month < 1 || month > 12 || !isSolarDate) {
    throw new Error(`No lunar month can be read from ${yearText}, ${key}, ${lastDay}`);
  }
  return { year, month, countDays, lastDay: julianDayFromShamsiDate(solarYear, solarMonth, solarDay) };
}
