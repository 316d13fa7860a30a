import type { StyleSpecification } from "maplibre-gl";
import { merge, mesh } from "topojson-client";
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
  const borders = mesh(atlas);
  const coasts = merge(atlas, atlas.objects.land.geometries);
  return {
    version: 8,
    sources: {
      land: {
        type: "geojson",
        data: { ...coasts, coordinates: coasts.coordinates.map((shape) => shape.map(unrollCoast)) },
      },
      borders: { type: "geojson", data: { ...borders, coordinates: borders.coordinates.map(unroll) } },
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

/** Where a line would step from 180° to -180°, which is drawn the long way round, it goes on beyond 180° instead. */
function unroll(line: readonly number[][]): number[][] {
  let shift = 0;
  return line.map(([longitude = 0, latitude = 0], place) => {
    const step = longitude - (line[place - 1]?.[0] ?? longitude);
    if (Math.abs(step) > 180) shift -= Math.sign(step) * 360;
    return [longitude + shift, latitude];
  });
}

/** The coast of Antarctica runs once around the world. It closes along the pole. */
function unrollCoast(coast: readonly number[][]): number[][] {
  const line = unroll(coast);
  const [start = 0, end = 0] = [line[0]?.[0], line.at(-1)?.[0]];
  return start === end ? line : [...line, [end, -90], [start, -90], line[0]!];
}
