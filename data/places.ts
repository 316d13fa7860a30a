import { placesOfIran } from "./places_of_iran";

/** Tehran, the first, has the id of the city that a new user starts with. */
const firstCityId = 280;

/** Countries with their provinces and cities. Ids lie in the lists that users keep: never change one. */
export const countries = [
  {
    id: 1,
    name: "ایران",
    provinces: placesOfIran.map(([name, city, latitude, longitude], place) => ({
      id: place + 1,
      name,
      cities: [{ id: firstCityId + place, name: city, latitude, longitude, timezone: 3.5 }],
    })),
  },
];
