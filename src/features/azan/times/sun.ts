import { julianDayFromGregorianDate } from "../../../dates/gregorian_calendar";

/*
 * Where the sun stands over a place. Angles are in degrees, times in hours of the day there by the sun. `portion`
 * is the part of the day that has gone by: the sun is taken as it stands then.
 */

/** North and east are positive. */
export interface PrayerCoordinates {
  readonly latitude: number;
  readonly longitude: number;
}

const radians = Math.PI / 180;
const sin = (degrees: number) => Math.sin(degrees * radians);
const cos = (degrees: number) => Math.cos(degrees * radians);
const mod = (value: number, length: number) => value - length * Math.floor(value / length);

/** Brings a time into the day, from 0 up to 24. */
export const fixHours = (hours: number): number => mod(hours, 24);

/** The moment at which a Gregorian day begins, counted in days. */
export const julianDateOf = (year: number, month: number, day: number): number =>
  julianDayFromGregorianDate(year, month, day) - 0.5;

/** The declination in degrees, and by how many hours the sun's noon comes before that of the clock. */
function sunPositionForJulianDate(julianDate: number): { declination: number; equationOfTime: number } {
  const days = julianDate - 2451545;
  const anomaly = mod(357.529 + 0.98560028 * days, 360);
  const meanLongitude = mod(280.459 + 0.98564736 * days, 360);
  const longitude = mod(meanLongitude + 1.915 * sin(anomaly) + 0.02 * sin(2 * anomaly), 360);
  const obliquity = 23.439 - 0.00000036 * days;
  const rightAscension = Math.atan2(cos(obliquity) * sin(longitude), cos(longitude)) / radians;
  return {
    declination: Math.asin(sin(obliquity) * sin(longitude)) / radians,
    equationOfTime: meanLongitude / 15 - fixHours(rightAscension / 15),
  };
}

export const middayTime = (julianDate: number, portion: number): number =>
  fixHours(12 - sunPositionForJulianDate(julianDate + portion).equationOfTime);

/** When the sun stands so far below the horizon. Not a number on a day on which it never does. */
export function timeOfSunAngle(
  angle: number,
  side: "before noon" | "after noon",
  { latitude }: PrayerCoordinates,
  julianDate: number,
  portion: number,
): number {
  const { declination } = sunPositionForJulianDate(julianDate + portion);
  const hourAngle = Math.acos(
    (-sin(angle) - sin(declination) * sin(latitude)) / (cos(declination) * cos(latitude)),
  );
  const hours = hourAngle / radians / 15;
  return middayTime(julianDate, portion) + (side === "before noon" ? -hours : hours);
}

/** When a shadow is longer than at noon by `shadowFactor` times the height of what casts it. */
export function asrTimeOf(coordinates: PrayerCoordinates, julianDate: number, shadowFactor: number): number {
  const portion = 13 / 24;
  const { declination } = sunPositionForJulianDate(julianDate + portion);
  const noonShadow = Math.tan(Math.abs(coordinates.latitude - declination) * radians);
  const angle = -Math.atan(1 / (shadowFactor + noonShadow)) / radians;
  return timeOfSunAngle(angle, "after noon", coordinates, julianDate, portion);
}
