/** An angle of the sun below the horizon, or minutes after another time. */
export type PrayerTimeParameter = { readonly degrees: number } | { readonly minutes: number };

const degrees = (value: number) => ({ degrees: value });
const minutes = (value: number) => ({ minutes: value });

/** What sets the methods apart. Minutes count from sunset for maghrib, and from maghrib for isha. */
export const calculationMethods = {
  mwl: { fajr: 18, isha: degrees(17), maghrib: minutes(0) },
  isna: { fajr: 15, isha: degrees(15), maghrib: minutes(0) },
  egypt: { fajr: 19.5, isha: degrees(17.5), maghrib: minutes(0) },
  makkah: { fajr: 18.5, isha: minutes(90), maghrib: minutes(0) },
  karachi: { fajr: 18, isha: degrees(18), maghrib: minutes(0) },
  tehran: { fajr: 17.7, isha: degrees(14), maghrib: degrees(4.5) },
  qom: { fajr: 16, isha: degrees(14), maghrib: degrees(4) },
} as const satisfies Record<
  string,
  { fajr: number; isha: PrayerTimeParameter; maghrib: PrayerTimeParameter }
>;

export type CalculationMethodType = keyof typeof calculationMethods;

/** How much longer than its caster a shadow is at asr, beyond what it is at noon. */
export const asrMethods = { standard: 1 } as const;

/** How far from sunrise or sunset a prayer of the night may lie at most, where nights are short. */
export type HighLatitudesMethod = "none" | "nightMiddle" | "oneSeventh" | "angleBased";

/** What the religious midnight halves. */
type MidnightMethodType =
  "midSunsetToSunrise" | "midSunsetToFajr" | "midMaghribToSunrise" | "midMaghribToFajr";

export interface CalculationRules {
  readonly asr: keyof typeof asrMethods;
  readonly highLatitudes: HighLatitudesMethod;
  readonly midnight: MidnightMethodType;
}

export const defaultRules: CalculationRules = {
  asr: "standard",
  highLatitudes: "nightMiddle",
  midnight: "midSunsetToFajr",
};
