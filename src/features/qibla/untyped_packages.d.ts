declare module "magvar" {
  /** How far east of true north a compass points at a place, in degrees. */
  export function magvar(latitude: number, longitude: number): number;
}

declare module "world-atlas/countries-50m.json" {
  import type { merge } from "topojson-client";

  type Topology = Parameters<typeof merge>[0];
  type Areas = Parameters<typeof merge>[1];
  const atlas: Topology & { readonly objects: { readonly land: { readonly geometries: Areas } } };
  export default atlas;
}
