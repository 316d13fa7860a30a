import { useCallback, useEffect } from "react";
import { text } from "../../l10n/texts";
import { useHolder, useHolderState } from "../screen/use_holder";
import { LocationHolder, type Place, type PlaceSource } from "./location_holder";
import styles from "./location_picker.module.css";
import { Select } from "./select";

interface LocationPickerProps<City extends Place> {
  source: PlaceSource<City>;
  /** The city that is shown; a new id fills the fields anew. */
  cityId?: number;
  /** Told of each city that the user chooses, and of none when a choice above it voids the city. */
  onChange: (city: City | undefined) => void;
}

/** Country, province and city, one under the other. */
export function LocationPicker<City extends Place>({ source, cityId, onChange }: LocationPickerProps<City>) {
  const holder = useHolder(() => new LocationHolder(source));
  useEffect(() => {
    holder.onChosen = onChange;
  }, [holder, onChange]);
  const { countries, provinces, cities, country, province, city } = useHolderState(holder);
  const load = useCallback(
    () => (cityId === undefined ? holder.loadCountries() : holder.showCity(cityId)),
    [holder, cityId],
  );
  useEffect(() => void load(), [load]);
  return (
    <div className={styles.fields}>
      <Select
        label={text("country")}
        look="beside"
        options={(countries ?? []).map(toOption)}
        value={country}
        busy={!countries}
        emptyText={text("an_error_occurred_while_fetching_the_cities")}
        onRefresh={countries?.length === 0 ? load : undefined}
        onChange={(chosen) => void holder.chooseCountry(chosen)}
      />
      <Select
        label={text("province")}
        look="beside"
        options={provinces.map(toOption)}
        value={province}
        onChange={(chosen) => void holder.chooseProvince(chosen)}
      />
      <Select
        label={text("city")}
        look="beside"
        options={cities.map(toOption)}
        value={city}
        onChange={(chosen) => holder.chooseCity(chosen)}
      />
    </div>
  );
}

const toOption = <P extends Place>(place: P) => ({ value: place, label: place.name });
