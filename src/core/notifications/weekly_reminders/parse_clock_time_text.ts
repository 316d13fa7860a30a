import type { ClockTime } from "../../../dates/clock_time";

/** Reads hours and minutes with ":" between them. A third part, if it is the last, gives the seconds. */
export function parseClockTimeText(text: string): ClockTime {
  const parts = /^(\d+):(\d+)(?:$|:(\d+)$|:.*:)/.exec(text);
  if (!parts) throw new Error(`The ${text} cant be parse to Time`);
  return { hour: Number(parts[1]), minute: Number(parts[2]), second: Number(parts[3] ?? 0) };
}
