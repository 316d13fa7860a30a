import { describe, expect, it } from "vitest";
import type { CalendarSystem } from "./calendar_system";
import { calendars } from "./calendars";
import { julianDayFromGregorianDate } from "./gregorian_calendar";
import { isValidDatePartsInCalendar } from "./valid_calendar_date";

type Day = [year: number, month: number, day: number];

const firstDay = julianDayFromGregorianDate(1925, 3, 21);
const lastDay = julianDayFromGregorianDate(2118, 3, 20);

/** The days of a span on which something is wrong. */
function daysThat(isWrong: (julianDay: number) => boolean, from = firstDay, to = lastDay): number[] {
  const days = [];
  for (let day = from; day <= to; day += 1) if (isWrong(day)) days.push(day);
  return days;
}

describe("calendars", () => {
  it("agree with the Persian and the Gregorian calendar of the engine on every day", () => {
    const options = { timeZone: "UTC", year: "numeric", month: "numeric", day: "numeric" } as const;
    const persian = new Intl.DateTimeFormat("en-u-ca-persian-nu-latn", options);
    const wrong = daysThat((julianDay) => {
      const dateTime = new Date((julianDay - 2440588) * 86_400_000);
      const solar = calendars.Shamsi.fromJulianDay(julianDay);
      const gregorian = calendars.Gregorian.fromJulianDay(julianDay);
      return (
        !persian.format(dateTime).startsWith(`${solar.month}/${solar.day}/${solar.year}`) ||
        gregorian.year !== dateTime.getUTCFullYear() ||
        gregorian.month !== dateTime.getUTCMonth() + 1 ||
        gregorian.day !== dateTime.getUTCDate()
      );
    });
    expect(wrong).toEqual([]);
  });

  it.each(["Shamsi", "IslamicHijri", "Gregorian"] as const)(
    "give every day back from its %s name",
    (system) => {
      const { toJulianDay, fromJulianDay } = calendars[system];
      const wrong = daysThat((julianDay) => {
        const { year, month, day } = fromJulianDay(julianDay);
        return (
          toJulianDay(year, month, day) !== julianDay || !isValidDatePartsInCalendar(system, year, month, day)
        );
      });
      expect(wrong).toEqual([]);
    },
  );

  it("go on without a break where the table of solar years ends", () => {
    const { toJulianDay, fromJulianDay } = calendars.Shamsi;
    for (const [from, to] of [
      [firstDay - 4000, firstDay],
      [lastDay, lastDay + 4000],
    ]) {
      const wrong = daysThat(
        (julianDay) => {
          const { year, month, day } = fromJulianDay(julianDay);
          return (
            toJulianDay(year, month, day) !== julianDay || day > calendars.Shamsi.daysInMonth(year, month)
          );
        },
        from,
        to,
      );
      expect(wrong).toEqual([]);
    }
  });

  it("make every computed lunar month 29 or 30 days long", () => {
    const lengths = new Set<number>();
    for (let year = 1343; year <= 1543; year += 1) {
      for (let month = 1; month <= 12; month += 1) {
        lengths.add(calendars.IslamicHijri.daysInMonth(year, month));
      }
    }
    expect([...lengths].sort()).toEqual([29, 30]);
  });

  it.each<[string, Day, Day]>([
    ["the first of the Ramadan of 1445", [1445, 9, 1], [2024, 3, 12]],
    ["the first day of the occultation", [260, 3, 8], [874, 1, 1]],
  ])("know %s", (_name, lunar, gregorian) => {
    expect(calendars.IslamicHijri.toJulianDay(...lunar)).toBe(calendars.Gregorian.toJulianDay(...gregorian));
  });

  it("take the Julian calendar before 1582-10-15", () => {
    expect(calendars.Gregorian.toJulianDay(1582, 10, 15)).toBe(2299161);
    expect(calendars.Gregorian.toJulianDay(1582, 10, 4)).toBe(2299160);
    expect(calendars.Gregorian.fromJulianDay(2299160)).toEqual({ year: 1582, month: 10, day: 4 });
  });

  it.each<[CalendarSystem, Day, boolean]>([
    ["Gregorian", [2024, 2, 29], true],
    ["Gregorian", [1900, 2, 29], false],
    ["Gregorian", [2024, 13, 1], false],
    ["Gregorian", [0, 1, 1], false],
    ["Gregorian", [Number.NaN, 1, 1], false],
    ["Shamsi", [1403, 12, 30], true],
    ["Shamsi", [1402, 12, 30], false],
    ["Shamsi", [1403, 7, 31], false],
    ["IslamicHijri", [1445, 9, 31], false],
  ])("tell whether the %s day %j exists: %s", (system, parts, exists) => {
    expect(isValidDatePartsInCalendar(system, ...parts)).toBe(exists);
  });
});
