import type { Calendar } from "./calendar";
import type { DateParts } from "./date_parts";
import { julianDayOfShamsiNewYear } from "./solar_astronomy";

const firstTableYear = 1304;
/** 1304-01-01, which is 1925-03-21. */
const firstTableDay = 2424231;
const lastTableYear = 1497;

/**
 * The leap years of the table. The Persian calendar of the JavaScript engine agrees with them on every day.
 */
const leapYears = new Set([
  1304, 1309, 1313, 1317, 1321, 1325, 1329, 1333, 1337, 1342, 1346, 1350, 1354, 1358, 1362, 1366, 1370, 1375,
  1379, 1383, 1387, 1391, 1395, 1399, 1403, 1408, 1412, 1416, 1420, 1424, 1428, 1432, 1436, 1441, 1445, 1449,
  1453, 1457, 1461, 1465, 1469, 1474, 1478, 1482, 1486, 1490, 1494,
]);

/** The first day of each year from 1304 to 1497. */
const newYears = buildShamsiYearStartTable();

function buildShamsiYearStartTable(): Int32Array {
  const starts = new Int32Array(lastTableYear - firstTableYear + 1);
  let start = firstTableDay;
  for (let i = 0; i < starts.length; i += 1) {
    starts[i] = start;
    start += leapYears.has(firstTableYear + i) ? 366 : 365;
  }
  return starts;
}

const lastTableDay = newYears.at(-1)!;

function newYearOf(year: number): number {
  return newYears[year - firstTableYear] ?? julianDayOfShamsiNewYear(year);
}

/** Six months of 31 days, then months of 30 days. */
function daysBeforeShamsiMonth(month: number): number {
  return month <= 7 ? 31 * (month - 1) : 30 * (month - 1) + 6;
}

export function julianDayFromShamsiDate(year: number, month: number, day: number): number {
  return newYearOf(year) + daysBeforeShamsiMonth(month) + day - 1;
}

function shamsiPartsFromJulianDay(julianDay: number): DateParts {
  let year: number;
  let newYear: number;
  if (julianDay >= firstTableDay && julianDay < lastTableDay) {
    let index = ((julianDay - firstTableDay) / 366) | 0;
    while (newYears[index + 1]! <= julianDay) index += 1;
    year = firstTableYear + index;
    newYear = newYears[index]!;
  } else {
    year = firstTableYear + Math.floor((julianDay - firstTableDay) / 365.2422) + 1;
    newYear = newYearOf(year);
    while (newYear > julianDay) {
      year -= 1;
      newYear = newYearOf(year);
    }
  }
  const dayOfYear = julianDay - newYear;
  const month = dayOfYear < 186 ? ((dayOfYear / 31) | 0) + 1 : (((dayOfYear - 186) / 30) | 0) + 7;
  return { year, month, day: dayOfYear - daysBeforeShamsiMonth(month) + 1 };
}

function isLeapYear(year: number): boolean {
  return newYearOf(year + 1) - newYearOf(year) === 366;
}

function daysInMonth(year: number, month: number): number {
  if (month <= 6) return 31;
  return month < 12 || isLeapYear(year) ? 30 : 29;
}

export const shamsiCalendar: Calendar = {
  toJulianDay: julianDayFromShamsiDate,
  fromJulianDay: shamsiPartsFromJulianDay,
  daysInMonth,
  isLeapYear,
};
