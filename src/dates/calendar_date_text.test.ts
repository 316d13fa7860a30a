import { describe, expect, it } from "vitest";
import { initCalendarDate } from "./calendar_date";
import { calendarDateWeekdayNumber, calendarWeekdayNameTable } from "./calendar_names";
import { formatCalendarDatePattern, formatLongDateTime } from "./format_calendar_date";
import { parseCalendarDateText } from "./parse_calendar_date";
import { serverDateObjectFromJsonOrNull, serverMomentFromJsonOrNull } from "./server_date_object";

const solar = initCalendarDate("Shamsi", 1403, 1, 5, { hour: 8, minute: 5, second: 9 });
const gregorian = initCalendarDate("Gregorian", 2024, 3, 24);
const lunar = initCalendarDate("IslamicHijri", 1445, 9, 1);

describe("formatCalendarDatePattern", () => {
  it.each([
    [solar, "EEEE d MMMM yyyy", "یکشنبه 5 فروردین 1403"],
    [gregorian, "EEEE d MMMM yyyy", "Sunday 24 March 2024"],
    [gregorian, "E, d MMM yy", "Sun, 24 March 24"],
    [lunar, "d MMMM", "1 رَمَضان"],
    [solar, "yyyy/MM/dd {#} H:mm:ss", "1403/01/05 {#} 08:05:09"],
    [solar, "HH:m M-d", "8:5 1-5"],
    [{ ...solar, hour: 0 }, "h a", "12 AM"],
    [{ ...solar, hour: 12 }, "h a", "12 PM"],
    [{ ...solar, hour: 13 }, "hh a", "01 PM"],
  ])("writes %j by %s", (date, pattern, text) => {
    expect(formatCalendarDatePattern(date, pattern)).toBe(text);
  });

  it("writes the full date with its time", () => {
    expect(formatLongDateTime(solar)).toBe("یکشنبه 5 فروردین 1403 ساعت 08:05");
  });
});

it("begins the solar week on Saturday and the others on Monday", () => {
  expect(calendarWeekdayNameTable("Shamsi")[0]).toBe("شنبه");
  expect(calendarWeekdayNameTable("Gregorian")[0]).toBe("Monday");
  // Both are a Saturday.
  expect(calendarDateWeekdayNumber({ ...solar, day: 4 })).toBe(1);
  expect(calendarDateWeekdayNumber({ ...gregorian, day: 23 })).toBe(6);
});

describe("parseCalendarDateText", () => {
  it.each([
    ["Shamsi", "1403/02/31", "yyyy/MM/dd", [1403, 2, 31, 0, 0]],
    ["Shamsi", "۱۴۰۳-۱-۵ ۰۸:۰۵:۰۰", "yyyy-MM-dd HH:mm:ss", [1403, 1, 5, 8, 5]],
    // Without a zone a moment is local; a day alone must not slip to the day before.
    ["Gregorian", "2024-03-24T08:05:00.000123", undefined, [2024, 3, 24, 8, 5]],
    ["Shamsi", "2024-03-24", undefined, [1403, 1, 5, 0, 0]],
  ] as const)("reads the %s date %s", (system, text, pattern, [year, month, day, hour, minute]) => {
    expect(parseCalendarDateText(system, text, pattern)).toEqual(
      initCalendarDate(system, year, month, day, { hour, minute }),
    );
  });

  it("reads a moment with a zone", () => {
    const dateTime = new Date("2024-03-24T08:05:00Z");
    expect(parseCalendarDateText("Gregorian", "2024-03-24 11:35:00.000+0330")).toMatchObject({
      day: dateTime.getDate(),
      hour: dateTime.getHours(),
      minute: dateTime.getMinutes(),
    });
  });

  it.each([
    ["", "yyyy/MM/dd"],
    ["1403-01-05", "yyyy/MM/dd"],
    ["1403/13/05", "yyyy/MM/dd"],
    ["1403/01/05 24:00", "yyyy/MM/dd HH:mm"],
    ["2024-02-30T00:00:00", undefined],
    ["null", undefined],
  ])("gives none for %j by %s", (text, pattern) => {
    expect(parseCalendarDateText("Shamsi", text, pattern)).toBeNull();
  });
});

describe("serverDateObjectFromJsonOrNull", () => {
  it.each([
    [{ date: "2024/03/05", time: "10:30" }, new Date(2024, 2, 5, 10, 30)],
    [{ date: "1402/12/15", time: "10:30:00" }, new Date(2024, 2, 5, 10, 30)],
    [
      { jalali_date: "1402-12-15", jalali_time: "08:00", date: "2020/01/01", time: "00:00" },
      new Date(2024, 2, 5, 8),
    ],
  ])("reads %j", (json, dateTime) => {
    const read = serverDateObjectFromJsonOrNull(json);
    expect(read?.dateTime).toEqual(dateTime);
    expect(read?.calendarDate).toMatchObject({ system: "Shamsi", year: 1402, month: 12, day: 15 });
  });

  it.each([
    null,
    undefined,
    "2024/03/05",
    {},
    { date: "2024/03/05" },
    { date: 5, time: "10:30" },
    { date: "", time: "" },
  ])("gives none for %j", (json) => {
    expect(serverDateObjectFromJsonOrNull(json)).toBeNull();
  });
});

it.each([
  ["1406-01-29", "18:00", "2027-04-18T14:30:00.000Z"],
  ["1401-06-30", "18:00", "2022-09-21T13:30:00.000Z"],
])("takes a moment, %s %s, by the clocks of Iran", (jalali_date, jalali_time, moment) => {
  const read = serverMomentFromJsonOrNull({ jalali_date, jalali_time });
  expect(read?.dateTime.toISOString()).toBe(moment);
});
