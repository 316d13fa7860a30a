/*
 * Checks the lunar calendar that follows announced months against the computed one, and the way of
 * those months from the server's answer to stored rows and back. The announced months are state of
 * the module, shared by all tests, so each test sets its own and they are emptied afterwards.
 */
import { afterEach, expect, it } from "vitest";
import { calendars } from "./calendars";
import { setOfficialHijriMonths } from "./official_hijri_calendar";
import type { OfficialHijriMonth } from "./official_hijri_month";
import { officialHijriMonthsFromRows, officialHijriMonthToRow } from "./official_hijri_month_row";
import { parseOfficialHijriMonths } from "./parse_official_hijri_months";

afterEach(() => setOfficialHijriMonths([]));

const { Hijri: official, IslamicHijri: computed } = calendars;

/** A month that ends so many days after the computed one. */
function month(year: number, number: number, countDays: number, late: number): OfficialHijriMonth {
  const lastDay = computed.toJulianDay(year, number, computed.daysInMonth(year, number)) + late;
  return { year, month: number, countDays, lastDay };
}

// The slip of 354 days is not within 15 days of the computed last day, so that month is ignored
// and computed instead.
it.each([
  ["a list that runs late", [month(1445, 9, 30, 1), month(1445, 10, 30, 1)]],
  ["a list that runs early", [month(1445, 9, 29, -1), month(1445, 10, 29, -2)]],
  ["a list with holes", [month(1445, 7, 30, 1), month(1445, 9, 29, 0), month(1446, 1, 30, 1)]],
  ["a list with a slip of a whole year", [month(1445, 9, 30, 354), month(1445, 10, 30, 0)]],
  ["an empty list", []],
])("names every day once with %s", (_name, months) => {
  setOfficialHijriMonths(months);
  // The years reach past both seams, which lie 36 months outside the first and last announced
  // starts: for the list with holes, from month 7 of 1442 to month 2 of 1449.
  const from = computed.toJulianDay(1440, 1, 1);
  const to = computed.toJulianDay(1451, 1, 1);
  let before = official.fromJulianDay(from - 1);
  for (let julianDay = from; julianDay <= to; julianDay += 1) {
    const day = official.fromJulianDay(julianDay);
    const isNextDay = day.day === before.day + 1 && day.month === before.month;
    const isNextMonth = day.day === 1 && before.day >= 29 && day.month === (before.month % 12) + 1;
    // The day number stands in both pairs so that a failure tells which day broke the row.
    expect([julianDay, day.day <= 30 && (isNextDay || isNextMonth)]).toEqual([julianDay, true]);
    expect(official.toJulianDay(day.year, day.month, day.day)).toBe(julianDay);
    before = day;
  }
});

it("follows the announced months, and the computed ones far from them", () => {
  const ramadan = month(1445, 9, 30, 1);
  setOfficialHijriMonths([ramadan]);
  expect(official.daysInMonth(1445, 9)).toBe(30);
  expect(official.fromJulianDay(ramadan.lastDay)).toEqual({ year: 1445, month: 9, day: 30 });
  expect(official.fromJulianDay(ramadan.lastDay + 1)).toEqual({ year: 1445, month: 10, day: 1 });
  expect(official.toJulianDay(1445, 9, 1)).toBe(ramadan.lastDay - 29);
  // The seam after this month ends at month 10 of 1448, so 1450 is computed again.
  expect(official.toJulianDay(1450, 1, 1)).toBe(computed.toJulianDay(1450, 1, 1));
});

it("reads the server's months, and stores them as rows", () => {
  // "0930" is month 9 with 30 days. "1001" gives month 10 a single day, the mark of a month not
  // announced yet, and is dropped.
  const months = parseOfficialHijriMonths({
    "1445": { "0930": "14030123", "1001": "14030220" },
    "1446": {},
    "1447": null,
  });
  const lastDay = calendars.Gregorian.toJulianDay(2024, 4, 11);
  expect(months).toEqual([{ year: 1445, month: 9, countDays: 30, lastDay }]);

  const rows = months.map(officialHijriMonthToRow);
  expect(rows[0]).toMatchObject({ from: "2024-03-12T00:00:00.000", to: "2024-04-11T00:00:00.000" });
  // The row without a last day is skipped, and the extra id does no harm.
  expect(
    officialHijriMonthsFromRows([
      { ...rows[0], to: null },
      { id: 1, ...rows[0] },
    ]),
  ).toEqual(months);
});

// Each has one flaw: a date of seven digits, a key of three, a month 13, and a solar month 14.
it.each([{ "0930": "1403012" }, { "930": "14030123" }, { "1330": "14030123" }, { "0930": "14031401" }])(
  "refuses the malformed month %j",
  (months) => {
    expect(() => parseOfficialHijriMonths({ "1445": months })).toThrow();
  },
);
