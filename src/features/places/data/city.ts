import { localizeJsonFieldsForLanguage } from "../../../l10n/localize_json_fields_for_language";

/** A place that prayer times are computed for. */
export interface City {
  readonly id: number;
  /** In the app's language. */
  readonly name: string;
  /** As the database has it, whatever the language. */
  readonly storedName: string;
  readonly provinceId: number;
  /** Degrees, north and east positive. */
  readonly latitude: number;
  readonly longitude: number;
  /** Hours east of UTC. */
  readonly timezone: number;
  readonly enName: string | null;
  readonly arName: string | null;
  readonly urName: string | null;
}

/** A row of the table `cities`; the copy of the selected city is stored in the same form. */
export interface CityRow {
  readonly id: number;
  readonly name: string;
  readonly province_id: number;
  readonly latitude: number;
  readonly longitude: number;
  readonly timezone: number;
  readonly enName: string | null;
  readonly arName: string | null;
  readonly urName: string | null;
}

export function parseCity(row: CityRow): City {
  const { province_id: provinceId, ...others } = row;
  return { ...others, provinceId, storedName: row.name, name: localizedPlaceName(row) };
}

export const prayerCityToMap = ({ storedName, provinceId, ...city }: City): CityRow => ({
  id: city.id,
  name: city.name,
  province_id: provinceId,
  latitude: city.latitude,
  longitude: city.longitude,
  timezone: city.timezone,
  enName: city.enName,
  arName: city.arName,
  urName: city.urName,
});

/** The name of a city, province or country in the app's language, or its own where that has none. */
export const localizedPlaceName = (row: { readonly name: string }): string =>
  localizeJsonFieldsForLanguage({ name: "{key}Name" }, { ...row }, { keepOwnValueWhenMissing: true }).name;
