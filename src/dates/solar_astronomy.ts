/*
 * Where the sun stands, and with it the day on which the solar Hijri year begins. The solar longitude is the
 * series of Bretagnon and Simon. A moment is a number of days counted so that the day 1 is the Gregorian
 * 0001-01-01, with the time of day as its fraction; angles are in degrees.
 */

import { gregorianPartsFromJulianDay, julianDayFromGregorianDate } from "./gregorian_calendar";

/** The Julian day number of the day 0. */
const julianDayOfDayZero = 1721425;
const tropicalYear = 365.242189;
/** The first day of the solar year 1, and the meridian by whose noon a new year is told. */
const shamsiEpoch = 226895;
const iranMeridian = 52.5;

const radians = Math.PI / 180;
const sin = (degrees: number) => Math.sin(degrees * radians);
const cos = (degrees: number) => Math.cos(degrees * radians);

/** The sum of coefficients[i] * x ** i. */
function polynomial(x: number, coefficients: readonly number[]): number {
  return coefficients.reduceRight((sum, coefficient) => sum * x + coefficient, 0);
}

/** An angle brought into -180 to 180. */
function signedAngle(degrees: number): number {
  return degrees - 360 * Math.floor((degrees + 180) / 360);
}

/** The terms of the longitude: amplitude, phase, and change a century. */
const longitudeTerms: readonly (readonly [number, number, number])[] = [
  [403406, 270.54861, 0.9287892],
  [195207, 340.19128, 35999.1376958],
  [119433, 63.91854, 35999.4089666],
  [112392, 331.2622, 35998.7287385],
  [3891, 317.843, 71998.20261],
  [2819, 86.631, 71998.4403],
  [1721, 240.052, 36000.35726],
  [660, 310.26, 71997.4812],
  [350, 247.23, 32964.4678],
  [334, 260.87, -19.441],
  [314, 297.82, 445267.1117],
  [268, 343.14, 45036.884],
  [242, 166.79, 3.1008],
  [234, 81.53, 22518.4434],
  [158, 3.5, -19.9739],
  [132, 132.75, 65928.9345],
  [129, 182.95, 9038.0293],
  [114, 162.03, 3034.7684],
  [99, 29.8, 33718.148],
  [93, 266.4, 3034.448],
  [86, 249.2, -2280.773],
  [78, 157.6, 29929.992],
  [72, 257.8, 31556.493],
  [68, 185.1, 149.588],
  [64, 69.9, 9037.75],
  [46, 8.0, 107997.405],
  [38, 197.1, -4444.176],
  [37, 250.4, 151.771],
  [32, 65.3, 67555.316],
  [30, 162.7, 31556.08],
  [28, 341.5, -4561.54],
  [27, 291.6, 107996.706],
  [27, 98.5, 1221.655],
  [25, 146.7, 62894.167],
  [24, 110.0, 31437.369],
  [21, 5.2, 14578.298],
  [21, 342.6, -31931.757],
  [20, 230.9, 34777.243],
  [18, 256.1, 1221.999],
  [17, 45.3, 62894.511],
  [14, 242.9, -4442.039],
  [13, 115.2, 107997.909],
  [13, 151.8, 119.066],
  [13, 285.3, 16859.071],
  [12, 53.3, -4.578],
  [10, 126.6, 26895.292],
  [10, 205.7, -39.127],
  [10, 85.9, 12297.536],
  [10, 146.1, 90073.778],
];

/** By how many days the clock of the earth's turning lags behind even time. */
function ephemerisCorrection(moment: number): number {
  const { year } = gregorianPartsFromJulianDay(Math.trunc(moment) + julianDayOfDayZero + 1);
  if (year >= 1988) return (year - 1933) / 86400;
  if (year >= 1800) {
    const daysSince1900 = julianDayFromGregorianDate(year, 7, 1) - julianDayFromGregorianDate(1900, 1, 1);
    return polynomial(
      daysSince1900 / 36525,
      year >= 1900
        ? [-0.00002, 0.000297, 0.025184, -0.181133, 0.55304, -0.861938, 0.677066, -0.212591]
        : [
            -0.000009, 0.003844, 0.083563, 0.865736, 4.867575, 15.845535, 31.332267, 38.291999, 28.316289,
            11.636204, 2.043794,
          ],
    );
  }
  if (year >= 1700) {
    return polynomial(year - 1700, [8.118780842, -0.005092142, 0.003336121, -0.0000266484]) / 86400;
  }
  if (year >= 1620) return polynomial(year - 1600, [196.58333, -4.0675, 0.0219167]) / 86400;
  const daysSince1810 = julianDayFromGregorianDate(year, 1, 1) - julianDayFromGregorianDate(1810, 1, 1);
  return ((daysSince1810 + 0.5) ** 2 / 41048480 - 15) / 86400;
}

function julianCenturies(moment: number): number {
  return (moment + ephemerisCorrection(moment) - 730120.5) / 36525;
}

/** The sun's longitude, from -180 to 180: 0 at the vernal equinox. */
function solarLongitude(moment: number): number {
  const c = julianCenturies(moment);
  let sum = 0;
  for (const [amplitude, phase, change] of longitudeTerms) sum += amplitude * sin(phase + change * c);
  const aberration = 0.0000974 * cos(177.63 + 35999.01848 * c) - 0.005575;
  const nutation =
    -0.004778 * sin(polynomial(c, [124.9, -1934.134, 0.002063])) -
    0.0003667 * sin(polynomial(c, [201.11, 72001.5377, 0.00057]));
  return signedAngle(
    282.7771834 + 36000.76953744 * c + 0.000005729577951308232 * sum + aberration + nutation,
  );
}

/** By how many days the sun's noon comes before that of the clock. */
function equationOfTime(moment: number): number {
  const c = julianCenturies(moment);
  const longitude = polynomial(c, [280.46645, 36000.76983, 0.0003032]);
  const anomaly = polynomial(c, [357.5291, 35999.0503, -0.0001559, -0.00000048]);
  const eccentricity = polynomial(c, [0.016708617, -0.000042037, -0.0000001236]);
  const obliquity = polynomial(
    c,
    [23.43929111111111, -0.013004166666666667, -1.638888888888889e-7, 5.03611111111111e-7],
  );
  const y = Math.tan((obliquity / 2) * radians) ** 2;
  return (
    (y * sin(2 * longitude) -
      2 * eccentricity * sin(anomaly) +
      4 * eccentricity * y * sin(anomaly) * cos(2 * longitude) -
      0.5 * y ** 2 * sin(4 * longitude) -
      1.25 * eccentricity ** 2 * sin(2 * anomaly)) /
    (2 * Math.PI)
  );
}

/** The moment, in universal time, at which the sun stands highest over Iran's meridian on a day. */
function middayAtIranMeridian(day: number): number {
  const offset = iranMeridian / 360;
  return day + 0.5 - equationOfTime(day + 0.5 - offset) - offset;
}

function estimatePriorVernalEquinox(moment: number): number {
  const daysPerDegree = tropicalYear / 360;
  const longitude = solarLongitude(moment);
  const estimate = moment - daysPerDegree * (longitude < 0 ? longitude + 360 : longitude);
  return Math.min(moment, estimate - daysPerDegree * solarLongitude(estimate));
}

/** The latest day up to the given one on which the sun has passed the vernal equinox by noon. */
function persianNewYearOnOrBefore(day: number): number {
  let newYear = Math.floor(estimatePriorVernalEquinox(middayAtIranMeridian(day))) - 1;
  for (let tries = 0; tries < 3; tries += 1) {
    const longitude = solarLongitude(middayAtIranMeridian(newYear));
    if (longitude >= 0 && longitude <= 2) break;
    newYear += 1;
  }
  return newYear;
}

/** The Julian day number of the first day of a solar Hijri year, told by the sun. */
export function julianDayOfShamsiNewYear(year: number): number {
  const midYear = shamsiEpoch + 180 + Math.trunc((year - 1) * tropicalYear);
  return persianNewYearOnOrBefore(midYear) + julianDayOfDayZero;
}
