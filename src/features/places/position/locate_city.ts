import { ApiClient } from "../../../core/api/api_client";
import { ExplainedError } from "../../../core/api/api_error";
import { buildApiUrl } from "../../../core/api/api_url";
import type { JsonRecord } from "../../../core/api/json_record";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { text } from "../../../l10n/texts";
import { isPositionRefused, type Position, readPosition } from "../../../platform/position/position";
import { type CityInCountry, PlaceRepository } from "../data/place_repository";
import { chooseCalendarCity } from "../data/selected_city";

/**
 * Finds the city where the phone is and selects it, unless the user has left in the meantime. What went wrong has a
 * sentence for him.
 */
export async function locateCity(signal?: AbortSignal): Promise<CityInCountry> {
  const position = await readPosition().catch((error) => {
    throw new ExplainedError(
      isPositionRefused(error) ? text("location_access") : text("your_location_not_found"),
    );
  });
  const found = await askForCity(position);
  signal?.throwIfAborted();
  await chooseCalendarCity(found.id);
  return found;
}

/** Asks the service, and sees to it that the phone knows the city, too. */
async function askForCity(position: Position): Promise<CityInCountry> {
  const url = buildApiUrl("ephemeris/cityAdminApi/getCityByCordinate/", { lang: true });
  const { json } = await serviceRegistry.get(ApiClient).getApiRequest(url, {
    query: { latitude: roughly(position.latitude), longitude: roughly(position.longitude) },
  });
  const city = json.record("data");
  const province = city.record("province");
  const country = province.record("country");
  const found = {
    id: required(city.integer("id")),
    name: nameOf(city),
    provinceName: nameOf(province),
    countryName: nameOf(country),
  };
  await new PlaceRepository().addCity({
    ...found,
    latitude: required(city.real("latitude")),
    longitude: required(city.real("longitude")),
    timezone: required(city.real("timezone")),
    provinceId: required(province.integer("id")),
    countryId: required(country.integer("id")),
  });
  return found;
}

/** To a kilometre: that finds the same city, and nobody's house. */
const roughly = (degrees: number): number => Math.round(degrees * 100) / 100;

const nameOf = (place: JsonRecord): string => required(place.text("name"));

function required<Value>(value: Value | undefined): Value {
  if (value === undefined) throw new Error("The answer names no city");
  return value;
}
