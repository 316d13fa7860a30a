import { assetDatabases } from "../../../core/database/asset_databases";
import { openPrebuiltDatabase } from "../../../core/database/open_databases";
import type { SqlValue } from "../../../platform/database/database";
import type { Place, PlaceSource } from "../../../ui/inputs/location_holder";
import { type City, type CityRow, localizedPlaceName, parseCity } from "./city";

/** The first in every list of countries. */
const ownCountryId = 1;

/** The countries, provinces and cities of the calendar's database, by their names in the app's language. */
export class PlaceRepository implements PlaceSource {
  readCountries(): Promise<readonly Place[]> {
    return readPlaces("SELECT * FROM countries ORDER BY id <> ?, name", ownCountryId);
  }

  readProvinces(countryId: number): Promise<readonly Place[]> {
    return readPlaces("SELECT * FROM provinces WHERE country_id = ? ORDER BY name", countryId);
  }

  readCities(provinceId: number): Promise<readonly Place[]> {
    return readPlaces("SELECT * FROM cities WHERE province_id = ? ORDER BY name", provinceId);
  }

  async findCity(cityId: number): Promise<{ countryId: number; provinceId: number } | undefined> {
    const [found] = await query<{ countryId: number; provinceId: number }>(
      `SELECT provinces.country_id AS countryId, provinces.id AS provinceId
       FROM cities JOIN provinces ON provinces.id = cities.province_id WHERE cities.id = ?`,
      cityId,
    );
    return found;
  }

  /** With their coordinates. Those that are not in the tables are left out. */
  async readCitiesById(ids: readonly number[]): Promise<ReadonlyMap<number, City>> {
    const sql = "SELECT * FROM cities WHERE id IN (SELECT value FROM json_each(?))";
    const rows = await query<CityRow>(sql, JSON.stringify(ids));
    return new Map(rows.map((row) => [row.id, parseCity(row)]));
  }
}

async function readPlaces(sql: string, ...values: SqlValue[]): Promise<readonly Place[]> {
  const rows = await query<Place>(sql, ...values);
  return rows.map((row) => ({ id: row.id, name: localizedPlaceName(row) }));
}

async function query<Row>(sql: string, ...values: SqlValue[]): Promise<Row[]> {
  const database = await openPrebuiltDatabase(assetDatabases.calendar);
  return database.query<Row>(sql, values);
}
