import { insertRows } from "../src/core/database/insert_rows";
import type { Statement } from "../src/platform/database/database";
import { occasions } from "./occasions";
import { placesOfIran } from "./places_of_iran";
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

const iran = 1;
const timezone = 3.5;

/** Tehran, the first, has the id of the city that a new user starts with. */
const firstCityId = 280;

export const buildCalendar = (): Statement[] => [
  ...createTables(tables),
  ...insertRows("countries", ["id", "name"], [[iran, "ایران"]]),
  ...insertRows(
    "provinces",
    ["id", "country_id", "name"],
    placesOfIran.map(([province], index) => [index + 1, iran, province]),
  ),
  ...insertRows(
    "cities",
    ["id", "province_id", "name", "latitude", "longitude", "timezone"],
    placesOfIran.map(([, city, ...place], index) => [
      firstCityId + index,
      index + 1,
      city,
      ...place,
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
];
