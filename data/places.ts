import { cities } from "./cities";

interface City {
  readonly id: number;
  readonly name: string;
  readonly latitude: number;
  readonly longitude: number;
  readonly timezone: number;
}

interface Province {
  readonly id: number;
  readonly name: string;
  readonly cities: City[];
}

interface Country {
  readonly id: number;
  readonly name: string;
  readonly provinces: Province[];
}

/** Tehran, the first, has the id of the city that a new user starts with. */
const firstCityId = 280;

/** Countries with their provinces and cities. */
export const countries: Country[] = [];

let provinceCount = 0;
cities.forEach(([countryName, provinceName, name, latitude, longitude, timezone], place) => {
  let country = countries.find((one) => one.name === countryName);
  if (!country) {
    country = { id: countries.length + 1, name: countryName, provinces: [] };
    countries.push(country);
  }
  let province = country.provinces.find((one) => one.name === provinceName);
  if (!province) {
    provinceCount += 1;
    province = { id: provinceCount, name: provinceName, cities: [] };
    country.provinces.push(province);
  }
  province.cities.push({ id: firstCityId + place, name, latitude, longitude, timezone });
});
