/*
 * Checks that paging carries over the year's end both ways. From month 1 of 1403, 25 months back
 * is 16836 - 25 = 16811, which is month 12 of 1400.
 */
import { expect, it } from "vitest";
import { initCalendarDate } from "./calendar_date";
import { addMonthsToMonthYear, moveCalendarDateToMonth } from "./month_year";

it.each([
  [12, 1, { month: 1, year: 1404 }],
  [1, -1, { month: 12, year: 1402 }],
  [12, 12, { month: 12, year: 1404 }],
  [1, -25, { month: 12, year: 1400 }],
])("pages from month %d of 1403 by %d months", (month, months, expected) => {
  expect(addMonthsToMonthYear({ month, year: 1403 }, months)).toEqual(expected);
});

it("stays in the month when it has no such day", () => {
  const date = initCalendarDate("Shamsi", 1402, 6, 31, { hour: 8 });
  // Month 12 of 1402 has 29 days; the hour stays.
  expect(moveCalendarDateToMonth(date, { month: 12, year: 1402 })).toEqual({ ...date, month: 12, day: 29 });
});
