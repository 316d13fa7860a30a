import type { PrayerRow } from "../records/prayer_text";

const rowsOnPage = 10;

/** Pages of ten rows. The first one also has those without a place of their own, such as the head of the text. */
export function splitIntoPages(rows: readonly PrayerRow[]): readonly (readonly PrayerRow[])[] {
  const first = rowsOnPage + rows.filter(({ weight }) => weight === 0).length;
  const pages = [rows.slice(0, first)];
  for (let start = first; start < rows.length; start += rowsOnPage) {
    pages.push(rows.slice(start, start + rowsOnPage));
  }
  return pages;
}
