import { countries } from "../../data/places";
import type { StandIn } from "../stand_in";

const otherNames = { enName: null, arName: null, urName: null };

export function addPlaceRoutes(service: StandIn): void {
  service.get("ephemeris/countryApi/getCountries", () =>
    countries.map(({ provinces, ...country }) => ({
      ...country,
      ...otherNames,
      province: provinces.map(({ cities, ...province }) => ({
        ...province,
        ...otherNames,
        city: cities.map((city) => ({ ...city, ...otherNames })),
      })),
    })),
  );
}
