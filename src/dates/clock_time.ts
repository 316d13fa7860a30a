/** A time of day. */
export interface ClockTime {
  readonly hour: number;
  readonly minute: number;
  readonly second: number;
}

export function currentClockTime(): ClockTime {
  const now = new Date();
  return { hour: now.getHours(), minute: now.getMinutes(), second: now.getSeconds() };
}

/** Writes a time by a pattern of HH, mm and ss (two digits), H, m and s (no leading zero). */
export function formatTimeOfDayByPattern(time: ClockTime, pattern = "HH:mm"): string {
  return pattern.replace(/HH?|mm?|ss?/g, (token) => {
    const value = token[0] === "H" ? time.hour : token[0] === "m" ? time.minute : time.second;
    return String(value).padStart(token.length, "0");
  });
}

/** The form in which records store a time of day. */
export interface ClockTimeMap {
  readonly hours?: number | null;
  readonly minutes?: number | null;
  readonly seconds?: number | null;
}

export function clockTimeToMap(time: ClockTime): Required<ClockTimeMap> {
  return { hours: time.hour, minutes: time.minute, seconds: time.second };
}

export function clockTimeFromJson(json: ClockTimeMap): ClockTime {
  return { hour: json.hours ?? 0, minute: json.minutes ?? 0, second: json.seconds ?? 0 };
}
