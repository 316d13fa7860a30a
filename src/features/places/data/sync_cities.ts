import type { JsonRecord } from "../../../core/api/json_record";
import { assetDatabases } from "../../../core/database/asset_databases";
import { replaceRows } from "../../../core/database/insert_rows";
import { openPrebuiltDatabase } from "../../../core/database/open_databases";
import { Notifier } from "../../../core/state/notifier";
import type { EntitySyncHandler } from "../../../core/sync/entity_sync_handler";
import { fetchList } from "../../../core/sync/fetch_list";
import { syncHandlerNames } from "../../../core/sync/sync_handler_names";
import type { SqlValue } from "../../../platform/database/database";
import { PlaceRepository } from "./place_repository";
import { keepSelectedCity, selectedCityChanges } from "./selected_city";

export const citySyncStatus = new Notifier<"Initial" | "Loading" | "Completed">("Initial");

/** The service's places take the place of all that the phone has, when there are none or the service has news. */
export const citiesSync: EntitySyncHandler = {
  name: syncHandlerNames.cities,
  kind: "city",
  needsSync: async (forced) => forced || (await new PlaceRepository().readCountries()).length === 0,
  sync: syncCitiesFromServer,
};

async function syncCitiesFromServer(): Promise<void> {
  citySyncStatus.value = "Loading";
  try {
    const countries = await fetchList("ephemeris/countryApi/getCountries/", namedPlace);
    await keepSelectedCity();
    const provinces = countries.flatMap((country) => inner(country, "province"));
    const cities = provinces.flatMap(([, province]) => inner(province, "city"));
    const database = await openPrebuiltDatabase(assetDatabases.calendar);
    await database.transaction([
      ...replaceRows("countries", ["id", ...names], countries.map(describe)),
      ...replaceRows(
        "provinces",
        ["country_id", "id", ...names],
        provinces.map(([country, province]) => [country, ...describe(province)]),
      ),
      ...replaceRows(
        "cities",
        ["province_id", "id", ...names, ...coordinates],
        cities.map(([province, city]) => [
          province,
          ...describe(city),
          ...coordinates.map((key) => city.real(key) ?? null),
        ]),
      ),
    ]);
    selectedCityChanges.value += 1;
  } finally {
    citySyncStatus.value = "Completed";
  }
}

const names = ["name", "enName", "arName", "urName"];
const coordinates = ["latitude", "longitude", "timezone"];

const namedPlace = (place: JsonRecord) =>
  place.integer("id") === undefined || !place.text("name") ? undefined : place;

const describe = (place: JsonRecord): SqlValue[] => [
  place.integer("id") ?? null,
  ...names.map((key) => place.text(key) ?? null),
];

/** The places inside of a larger one, each with the number of that. */
const inner = (place: JsonRecord, key: string): [number, JsonRecord][] =>
  place.records(key, (record) => namedPlace(record) && [place.integer("id")!, record]);
