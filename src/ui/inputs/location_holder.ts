import { handleGlobalException } from "../../core/logging/handle_global_exception";
import { StateHolder } from "../../core/state/state_holder";

export interface Place {
  readonly id: number;
  readonly name: string;
}

/** Where the countries, provinces and cities come from, each list in the order in which it is shown. */
export interface PlaceSource<City extends Place = Place> {
  readCountries(): Promise<readonly Place[]>;
  readProvinces(countryId: number): Promise<readonly Place[]>;
  readCities(provinceId: number): Promise<readonly City[]>;
  /** The country and the province in which a city lies. */
  findCity(cityId: number): Promise<{ countryId: number; provinceId: number } | undefined>;
}

export interface LocationState<City extends Place = Place> {
  /** Absent while they are being read; none when that failed. */
  readonly countries?: readonly Place[];
  readonly provinces: readonly Place[];
  readonly cities: readonly City[];
  readonly country?: Place;
  readonly province?: Place;
  readonly city?: City;
}

/** A city chosen by way of its country and its province. */
export class LocationHolder<City extends Place = Place> extends StateHolder<LocationState<City>> {
  /** Hears of each city that the user chooses, and of none when a choice above it voids the city. */
  onChosen: (city: City | undefined) => void = () => {};
  readonly #source: PlaceSource<City>;
  #lastLoad = 0;

  constructor(source: PlaceSource<City>) {
    super({ provinces: [], cities: [] });
    this.#source = source;
  }

  async loadCountries(): Promise<void> {
    if (this.state.countries?.length) return;
    this.emit({ ...this.state, countries: undefined });
    const countries = await this.#source.readCountries().catch((error) => {
      handleGlobalException(error);
      return [];
    });
    this.emit({ ...this.state, countries });
  }

  /** Fills all three fields from the id of a city; the chosen city stays, and `onChosen` is not called. */
  async showCity(cityId: number): Promise<void> {
    if (cityId === this.state.city?.id) return;
    const isLatest = this.#startLoad();
    // Where the phone had no places, the city comes with them.
    await this.loadCountries();
    const found = await this.#source.findCity(cityId);
    if (!found || !isLatest()) return;
    const [provinces, cities] = await Promise.all([
      this.#source.readProvinces(found.countryId),
      this.#source.readCities(found.provinceId),
    ]);
    if (!isLatest()) return;
    this.emit({
      countries: this.state.countries,
      provinces,
      cities,
      country: this.state.countries?.find(({ id }) => id === found.countryId),
      province: provinces.find(({ id }) => id === found.provinceId),
      city: cities.find(({ id }) => id === cityId),
    });
  }

  async chooseCountry(country: Place): Promise<void> {
    if (country.id === this.state.country?.id) return;
    const isLatest = this.#startLoad();
    this.emit({ countries: this.state.countries, provinces: [], cities: [], country });
    this.onChosen(undefined);
    const provinces = await this.#source.readProvinces(country.id);
    if (isLatest()) this.emit({ ...this.state, provinces });
  }

  async chooseProvince(province: Place): Promise<void> {
    if (province.id === this.state.province?.id) return;
    const isLatest = this.#startLoad();
    this.emit({ ...this.state, cities: [], province, city: undefined });
    this.onChosen(undefined);
    const cities = await this.#source.readCities(province.id);
    if (isLatest()) this.emit({ ...this.state, cities });
  }

  chooseCity(city: City): void {
    if (city.id === this.state.city?.id) return;
    this.#startLoad();
    this.emit({ ...this.state, city });
    this.onChosen(city);
  }

  /** What was asked for last wins, whichever answer comes last. */
  #startLoad(): () => boolean {
    this.#lastLoad += 1;
    const load = this.#lastLoad;
    return () => load === this.#lastLoad;
  }
}
