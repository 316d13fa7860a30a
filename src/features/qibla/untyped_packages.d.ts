declare module "magvar" {
  /** How far east of true north a compass points at a place, in degrees. */
  export function magvar(latitude: number, longitude: number): number;
}

declare module "world-atlas/countries-50m.json" {
  import type { mesh } from "topojson-client";

  const atlas: Parameters<typeof mesh>[0];
  export default atlas;
}
