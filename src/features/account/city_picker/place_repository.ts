import { assetDatabases } from "../../../core/database/asset_databases";
import { openPrebuiltDatabase } from "../../../core/database/open_databases";
import { localizeJsonFieldsForLanguage } from "../../../l10n/localize_json_fields_for_language";
import type { SqlValue } from "../../../platform/database/database";
import type { Place, PlaceSource } from "../../../ui/inputs/location_holder";

/** The countries, provinces and cities of the calendar's database, by their names in the app's language. */
export class PlaceRepository implements PlaceSource {
  readCountries(): Promise<readonly Place[]> {
    return readPlaces("SELECT * FROM countries ORDER BY name");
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
}

async function readPlaces(sql: string, ...values: SqlValue[]): Promise<readonly Place[]> {
  const rows = await query<Place & Record<string, unknown>>(sql, ...values);
  return rows.map((row) => {
    const { id, name } = localizeJsonFieldsForLanguage({ name: "{key}Name" }, row, {
      keepOwnValueWhenMissing: true,
    });
    return { id, name };
  });
}

async function query<Row>(sql: string, ...values: SqlValue[]): Promise<Row[]> {
  const database = await openPrebuiltDatabase(assetDatabases.calendar);
  return database.query<Row>(sql, values);
}
