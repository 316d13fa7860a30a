import {
  asrMethods,
  type CalculationMethodType,
  type CalculationRules,
  calculationMethods,
  defaultRules,
  type HighLatitudesMethod,
  type PrayerTimeParameter,
} from "./calculation_method";
import { asrTimeOf, fixHours, julianDateOf, middayTime, type PrayerCoordinates, timeOfSunAngle } from "./sun";

const prayerTimeNames = [
  "imsak",
  "fajr",
  "sunrise",
  "dhuhr",
  "asr",
  "sunset",
  "maghrib",
  "isha",
  "midnight",
] as const;

export type PrayerTimeName = (typeof prayerTimeNames)[number];

/** Each time in hours of the day, from 0 up to 24. One that doesn't exist that day is not a number. */
type PrayerHours = Readonly<Record<PrayerTimeName, number>>;

interface PrayerDay {
  readonly year: number;
  readonly month: number;
  readonly day: number;
  readonly coordinates: PrayerCoordinates;
  /** Hours east of UTC. */
  readonly timeZone: number;
  readonly method: CalculationMethodType;
  readonly rules?: CalculationRules;
}

/** The sun's angle at sunrise and sunset. */
const riseSetAngle = 0.833;

export function computePrayerTimesForDay({
  year,
  month,
  day,
  coordinates,
  timeZone,
  method,
  rules = defaultRules,
}: PrayerDay): PrayerHours {
  const julianDate = julianDateOf(year, month, day) - coordinates.longitude / 360;
  // From the sun's hours at the place to those of its clock.
  const shift = timeZone - coordinates.longitude / 15;
  const before = (angle: number, portion: number) =>
    timeOfSunAngle(angle, "before noon", coordinates, julianDate, portion) + shift;
  const after = (angle: number) =>
    timeOfSunAngle(angle, "after noon", coordinates, julianDate, 18 / 24) + shift;

  const sunrise = before(riseSetAngle, 6 / 24);
  const sunset = after(riseSetAngle);
  const night = fixHours(sunrise - sunset);
  const longest = (angle: number) => longestDistance(rules.highLatitudes, angle, night);

  const parameters = calculationMethods[method];
  const dawn = before(parameters.fajr, 5 / 24);
  // A night that is never dark enough for a prayer doesn't have its time.
  const fajr =
    longest(parameters.fajr) < fixHours(sunrise - dawn) ? sunrise - longest(parameters.fajr) : dawn;
  const evening = (parameter: PrayerTimeParameter, earlier: number) => {
    if ("minutes" in parameter) return earlier + parameter.minutes / 60;
    const time = after(parameter.degrees);
    const most = longest(parameter.degrees);
    return most < fixHours(time - sunset) ? sunset + most : time;
  };
  const maghrib = evening(parameters.maghrib, sunset);
  const isha = evening(parameters.isha, maghrib);

  const nightBegins = rules.midnight.startsWith("midSunset") ? sunset : maghrib;
  const nightEnds = rules.midnight.endsWith("ToFajr") ? fajr : sunrise;
  const times: PrayerHours = {
    imsak: fajr - 10 / 60,
    fajr,
    sunrise,
    dhuhr: middayTime(julianDate, 12 / 24) + shift,
    asr: asrTimeOf(coordinates, julianDate, asrMethods[rules.asr]) + shift,
    sunset,
    maghrib,
    isha,
    midnight: nightBegins + fixHours(nightEnds - nightBegins) / 2,
  };
  return Object.fromEntries(prayerTimeNames.map((name) => [name, fixHours(times[name])])) as PrayerHours;
}

/** By how many hours a prayer of the night may lie apart from sunrise or sunset. */
function longestDistance(rule: HighLatitudesMethod, angle: number, night: number): number {
  if (rule === "none") return Number.POSITIVE_INFINITY;
  if (rule === "angleBased") return (angle / 60) * night;
  return night / (rule === "oneSeventh" ? 7 : 2);
}
