import { containsText } from "../../../l10n/contains_text";
import { text } from "../../../l10n/texts";
import type { Place } from "../../../ui/inputs/location_holder";

/** The cities whose name holds what was typed; where none does, it may be "شهر تهران", as a list shows it. */
export function findCities<City extends Place & { searchable: string }>(
  cities: readonly City[],
  wanted: string,
): readonly City[] {
  const isFound = containsText(wanted);
  const found = cities.filter(({ searchable }) => isFound(searchable));
  if (found.length > 0) return found;
  return cities.filter(({ name }) => isFound(`${text("city")} ${name}`));
}
