import { insertRows } from "../src/core/database/insert_rows";
import { officialHijriMonthToRow } from "../src/dates/official_hijri_month_row";
import { parseOfficialHijriMonths } from "../src/dates/parse_official_hijri_months";
import type { Statement } from "../src/platform/database/database";
import { occasions } from "./occasions";
import { officialMonths } from "./official_months";
import { countries } from "./places";
import { createTables } from "./rows";

const names = "name TEXT NOT NULL, enName TEXT, arName TEXT, urName TEXT";

const tables = {
  countries: `id INTEGER PRIMARY KEY, ${names}`,
  provinces: `id INTEGER PRIMARY KEY, country_id INTEGER NOT NULL, ${names}`,
  cities: `id INTEGER PRIMARY KEY, province_id INTEGER NOT NULL, ${names},
    latitude REAL NOT NULL, longitude REAL NOT NULL, timezone REAL NOT NULL`,
  calendar_events: `id INTEGER PRIMARY KEY AUTOINCREMENT, eventId INTEGER, ${names},
    day INTEGER, month INTEGER, type TEXT, isHoliday INTEGER, isCouples INTEGER`,
  hijriDates: `id INTEGER PRIMARY KEY AUTOINCREMENT, year INTEGER, month INTEGER, countDays INTEGER,
    "from" TEXT, "to" TEXT`,
  religious_practices: `id INTEGER PRIMARY KEY AUTOINCREMENT, prayerId INTEGER, ${names},
    description TEXT, enDescription TEXT, arDescription TEXT, urDescription TEXT,
    day INTEGER, month INTEGER, weekDay INTEGER, week INTEGER, file TEXT, isSpecial INTEGER`,
};

const provinces = countries.flatMap((country) => country.provinces.map((one) => ({ country, ...one })));
const cities = provinces.flatMap((province) => province.cities.map((city) => ({ province, ...city })));

export const buildCalendar = (): Statement[] => [
  ...createTables(tables),
  ...insertRows(
    "countries",
    ["id", "name"],
    countries.map(({ id, name }) => [id, name]),
  ),
  ...insertRows(
    "provinces",
    ["country_id", "id", "name"],
    provinces.map(({ country, id, name }) => [country.id, id, name]),
  ),
  ...insertRows(
    "cities",
    ["province_id", "id", "name", "latitude", "longitude", "timezone"],
    cities.map(({ province, id, name, latitude, longitude, timezone }) => [
      province.id,
      id,
      name,
      latitude,
      longitude,
      timezone,
    ]),
  ),
  ...insertRows(
    "calendar_events",
    ["type", "month", "day", "name", "isHoliday", "isCouples"],
    Object.entries(occasions).flatMap(([type, days]) =>
      days.map(([month, day, name, kind]) => [
        type,
        month,
        day,
        name,
        Number(kind === "holiday"),
        Number(kind === "couples"),
      ]),
    ),
  ),
  ...insertRows(
    "hijriDates",
    ["year", "month", "countDays", "from", "to"],
    parseOfficialHijriMonths(officialMonths)
      .map(officialHijriMonthToRow)
      .map(({ year, month, countDays, from, to }) => [year, month, countDays, from, to]),
  ),
];
