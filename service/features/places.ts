import { countries } from "../../data/places";
import { Refusal } from "../refusal";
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

  service.get("ephemeris/cityAdminApi/getCityByCordinate", ({ req }) => {
    const [latitude, longitude] = [Number(req.query("latitude")), Number(req.query("longitude"))];
    if (Number.isNaN(latitude + longitude)) throw new Refusal(400, "موقعیت نامعتبر است.");
    // Degrees of longitude grow shorter towards the poles.
    const width = Math.cos((latitude * Math.PI) / 180);
    const distanceTo = (city: { latitude: number; longitude: number }) =>
      Math.hypot(city.latitude - latitude, (city.longitude - longitude) * width);
    const [nearest] = countries
      .flatMap(({ id, name, provinces }) =>
        provinces.flatMap((province) =>
          province.cities.map((city) => ({
            ...city,
            province_id: province.id,
            province: { id: province.id, name: province.name, country_id: id, country: { id, name } },
          })),
        ),
      )
      .sort((one, other) => distanceTo(one) - distanceTo(other));
    return nearest;
  });
}
