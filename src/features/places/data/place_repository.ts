import { assetDatabases } from "../../../core/database/asset_databases";
import { insertFittingRows } from "../../../core/database/insert_rows";
import { openPrebuiltDatabase } from "../../../core/database/open_databases";
import { currentLanguage } from "../../../l10n/language";
import type { SqlValue } from "../../../platform/database/database";
import type { Place, PlaceSource } from "../../../ui/inputs/location_holder";
import { type City, type CityRow, localizedPlaceName, parseCity } from "./city";

/** The first in every list of countries. */
const ownCountryId = 1;

/** A city with the names of the places that it lies in. */
export interface CityInCountry extends Place {
  readonly provinceName: string;
  readonly countryName: string;
}

interface NewCity extends CityInCountry {
  readonly latitude: number;
  readonly longitude: number;
  readonly timezone: number;
  readonly provinceId: number;
  readonly countryId: number;
}

/** The countries, provinces and cities of the calendar's database, by their names in the app's language. */
export class PlaceRepository implements PlaceSource {
  async readCountries(): Promise<readonly Place[]> {
    const countries = await readPlaces("SELECT * FROM countries");
    const isOwn = ({ id }: Place) => id === ownCountryId;
    return [...countries.filter(isOwn), ...countries.filter((country) => !isOwn(country))];
  }

  readProvinces(countryId: number): Promise<readonly Place[]> {
    return readPlaces("SELECT * FROM provinces WHERE country_id = ?", countryId);
  }

  readCities(provinceId: number): Promise<readonly Place[]> {
    return readPlaces("SELECT * FROM cities WHERE province_id = ?", provinceId);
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

  async readAllCities(): Promise<readonly City[]> {
    return (await query<CityRow>("SELECT * FROM cities")).map(parseCity);
  }

  /** All cities, each with its names in every language as `findCities` takes them. */
  async readCitiesToSearch(): Promise<readonly (CityInCountry & { searchable: string })[]> {
    const [cities, provinces, countries] = await Promise.all([
      query<CityRow>("SELECT * FROM cities"),
      query<Place & { country_id: number }>("SELECT * FROM provinces"),
      query<Place>("SELECT * FROM countries"),
    ]);
    const provincesById = new Map(provinces.map((province) => [province.id, province]));
    const countryNames = new Map(countries.map((country) => [country.id, localizedPlaceName(country)]));
    return cities.map((city) => {
      const province = provincesById.get(city.province_id);
      return {
        id: city.id,
        name: localizedPlaceName(city),
        provinceName: province ? localizedPlaceName(province) : "",
        countryName: (province && countryNames.get(province.country_id)) ?? "",
        searchable: [city.name, city.enName, city.arName, city.urName].join("\n"),
      };
    });
  }

  /** Adds a city with its province and country. What is there already stays as it is. */
  async addCity(city: NewCity): Promise<void> {
    const { id, name, provinceId, countryId, latitude, longitude, timezone } = city;
    const database = await openPrebuiltDatabase(assetDatabases.calendar);
    await database.transaction([
      ...insertFittingRows("countries", ["id", "name"], [[countryId, city.countryName]]),
      ...insertFittingRows(
        "provinces",
        ["id", "country_id", "name"],
        [[provinceId, countryId, city.provinceName]],
      ),
      ...insertFittingRows(
        "cities",
        ["id", "province_id", "name", "latitude", "longitude", "timezone"],
        [[id, provinceId, name, latitude, longitude, timezone]],
      ),
    ]);
  }
}

/** In the order of their language's alphabet, which isn't that of the database. */
async function readPlaces(sql: string, ...values: SqlValue[]): Promise<readonly Place[]> {
  const rows = await query<Place>(sql, ...values);
  const places = rows.map((row) => ({ id: row.id, name: localizedPlaceName(row) }));
  return places.sort((one, other) => one.name.localeCompare(other.name, currentLanguage().code));
}

async function query<Row>(sql: string, ...values: SqlValue[]): Promise<Row[]> {
  const database = await openPrebuiltDatabase(assetDatabases.calendar);
  return database.query<Row>(sql, values);
}
