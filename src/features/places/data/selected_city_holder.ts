import type { City } from "./city";
import { PlacesHolder } from "./places_holder";
import { getSelectedCalendarCity } from "./selected_city";

/** The selected city for a view, which follows each change. There may be none. */
export class SelectedCityHolder extends PlacesHolder<City | undefined> {
  constructor() {
    super(async () => (await getSelectedCalendarCity())?.city);
  }
}
