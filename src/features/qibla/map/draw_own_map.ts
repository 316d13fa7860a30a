import type { StyleSpecification } from "maplibre-gl";
import { feature, mesh } from "topojson-client";
import atlas from "world-atlas/countries-50m.json";
import type { ThemeKind } from "../../../ui/theme/theme_controller";
import { PlaceRepository } from "../../places";

const colors = {
  light: { sea: "#d5e5fb", land: "#ffffff", border: "#a5aed0", city: "#1dc2be", name: "#3b3857" },
  dark: { sea: "#101216", land: "#23262d", border: "#5a5f66", city: "#25dbbd", name: "#e4e6ef" },
};

/** The world's countries and the cities that the app knows, from what is on the phone. */
export async function drawOwnMap(look: ThemeKind): Promise<StyleSpecification> {
  const { sea, land, border, city, name } = colors[look];
  const cities = await new PlaceRepository().readAllCities();
  return {
    version: 8,
    sources: {
      land: { type: "geojson", data: feature(atlas, "land") },
      borders: { type: "geojson", data: mesh(atlas) },
      cities: {
        type: "geojson",
        data: {
          type: "FeatureCollection",
          features: cities.map(({ id, name, latitude, longitude }) => ({
            type: "Feature",
            properties: { id, name },
            geometry: { type: "Point", coordinates: [longitude, latitude] },
          })),
        },
      },
    },
    layers: [
      { id: "sea", type: "background", paint: { "background-color": sea } },
      { id: "land", type: "fill", source: "land", paint: { "fill-color": land } },
      { id: "borders", type: "line", source: "borders", paint: { "line-color": border } },
      {
        id: "cities",
        type: "circle",
        source: "cities",
        paint: { "circle-color": city, "circle-radius": 2.5 },
      },
      {
        id: "names",
        type: "symbol",
        source: "cities",
        layout: {
          "text-field": ["get", "name"],
          "text-font": ["YekanBakh"],
          "text-size": 13,
          "text-anchor": "top",
          "text-offset": [0, 0.2],
          // Where there is no room for all, the first of the table stay: the centres of Iran's provinces.
          "symbol-sort-key": ["get", "id"],
        },
        paint: { "text-color": name, "text-halo-color": land, "text-halo-width": 1.5 },
      },
    ],
  };
}
