declare module "magvar" {
  /** How far east of true north a compass points at a place, in degrees. */
  export function magvar(latitude: number, longitude: number): number;
}

declare module "world-atlas/countries-50m.json" {
  import type { MultiPolygon, Topology } from "topojson-specification";

  const atlas: Topology & { readonly objects: { readonly land: { readonly geometries: MultiPolygon[] } } };
  export default atlas;
}
