import type { Position } from "../../platform/position/position";

const kaaba: Position = { latitude: 21.42255779592919, longitude: 39.8261809912446 };

const toRadians = (degrees: number): number => (degrees * Math.PI) / 180;

/** Where to face from a place: degrees from true north, clockwise, along the shortest way over the globe. */
export function qiblaDirection({ latitude, longitude }: Position): number {
  const [from, to] = [toRadians(latitude), toRadians(kaaba.latitude)];
  const east = toRadians(kaaba.longitude - longitude);
  const towardsEast = Math.sin(east) * Math.cos(to);
  const towardsNorth = Math.cos(from) * Math.sin(to) - Math.sin(from) * Math.cos(to) * Math.cos(east);
  return ((Math.atan2(towardsEast, towardsNorth) * 180) / Math.PI + 360) % 360;
}

/** Within the Great Mosque, about: a tap on a map can't tell the direction there. */
export const isAtKaaba = ({ latitude, longitude }: Position): boolean =>
  Math.hypot(latitude - kaaba.latitude, longitude - kaaba.longitude) < 0.001;
