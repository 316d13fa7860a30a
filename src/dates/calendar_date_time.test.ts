import { afterEach, describe, expect, it } from "vitest";
import { addClockTimeToCalendarDate, addDurationToCalendarDate } from "./add_to_calendar_date";
import { type CalendarDate, convertDateToCalendarSystem, initCalendarDate } from "./calendar_date";
import { convertCalendarDateToDateTime, dateTimeToCalendarSystem } from "./calendar_date_time";
import { calendarSystems } from "./calendar_system";
import { calendars } from "./calendars";
import { compareCalendarDates } from "./compare_calendar_dates";

const timeZone = process.env.TZ;
afterEach(() => {
  if (timeZone === undefined) delete process.env.TZ;
  else process.env.TZ = timeZone;
});

const day = 86_400_000;

// In all of them but the last two the clock was changed at midnight in 2018.
describe.each([
  "Asia/Tehran",
  "America/Sao_Paulo",
  "Asia/Beirut",
  "America/Havana",
  "Pacific/Kiritimati",
  "Pacific/Pago_Pago",
])("in %s", (zone) => {
  it("keeps every day of a year from its first to its last minute", () => {
    process.env.TZ = zone;
    const first = calendars.Gregorian.toJulianDay(2018, 1, 1);
    for (let julianDay = first; julianDay < first + 365; julianDay += 1) {
      const { year, month, day } = calendars.Gregorian.fromJulianDay(julianDay);
      for (const time of [{}, { hour: 23, minute: 59, second: 59 }]) {
        const date = initCalendarDate("Gregorian", year, month, day, time);
        const dateTime = convertCalendarDateToDateTime(date);
        expect([dateTime.getFullYear(), dateTime.getMonth() + 1, dateTime.getDate()]).toEqual([
          year,
          month,
          day,
        ]);
        for (const system of calendarSystems) {
          const parts = calendars[system].fromJulianDay(julianDay);
          expect(dateTimeToCalendarSystem(system, dateTime)).toMatchObject(parts);
        }
      }
    }
  });
});

describe("additions in Tehran", () => {
  const newYearsEve = initCalendarDate("Shamsi", 1396, 12, 29);
  // On this day the clock went from 00:00 to 01:00.
  const shortDay = initCalendarDate("Shamsi", 1397, 1, 2);

  it.each<[string, () => CalendarDate, CalendarDate]>([
    ["a day", () => addDurationToCalendarDate(newYearsEve, day), initCalendarDate("Shamsi", 1397, 1, 1)],
    [
      "two days over the change",
      () => addDurationToCalendarDate({ ...newYearsEve, hour: 12 }, 4 * day),
      initCalendarDate("Shamsi", 1397, 1, 4, { hour: 12 }),
    ],
    [
      "an hour back over the change",
      () => addDurationToCalendarDate({ ...shortDay, hour: 1, minute: 30 }, -day / 24),
      initCalendarDate("Shamsi", 1397, 1, 1, { hour: 23, minute: 30 }),
    ],
    [
      "a clock time on the short day",
      () => addClockTimeToCalendarDate(shortDay, { hour: 23, minute: 59, second: 59 }),
      { ...shortDay, hour: 23, minute: 59, second: 59 },
    ],
    [
      "a clock time past midnight",
      () => addClockTimeToCalendarDate({ ...newYearsEve, hour: 20 }, { hour: 5, minute: 0, second: 1 }),
      initCalendarDate("Shamsi", 1397, 1, 1, { hour: 1, second: 1 }),
    ],
  ])("%s", (_name, add, sum) => {
    process.env.TZ = "Asia/Tehran";
    expect(add()).toEqual(sum);
  });
});

it("keeps the time of day in every calendar", () => {
  const date = initCalendarDate("Gregorian", 2024, 3, 20, {
    hour: 13,
    minute: 45,
    second: 10,
    millisecond: 250,
  });
  for (const system of calendarSystems) {
    const converted = convertDateToCalendarSystem(date, system);
    expect(converted).toMatchObject({ system, hour: 13, minute: 45, second: 10, millisecond: 250 });
    expect(convertDateToCalendarSystem(converted, "Gregorian")).toEqual(date);
    expect(compareCalendarDates(converted, convertCalendarDateToDateTime(date))).toBe(0);
  }
});

it("reads the years of one and two digits as they are", () => {
  const date = initCalendarDate("Gregorian", 45, 3, 1);
  expect(dateTimeToCalendarSystem("Gregorian", convertCalendarDateToDateTime(date))).toEqual(date);
});
