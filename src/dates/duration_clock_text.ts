export type DurationClockForm =
  /** 01:05, and 01:02:05 from an hour on. */
  | "clock"
  /** 1:05, and 62:05 past an hour. */
  | "totalMinutes"
  /** 1:05, but 00:07 below a minute; from an hour on 01:2:05. */
  | "countdown";

const twoDigits = (value: number) => String(value).padStart(2, "0");

/** A length of time as a clock shows it. One that isn't known yet, or that has run out, counts as 0. */
export function formatDurationClockText(milliseconds: number, form: DurationClockForm = "clock"): string {
  const total = Number.isFinite(milliseconds) ? Math.max(0, Math.floor(milliseconds / 1000)) : 0;
  const seconds = twoDigits(total % 60);
  const totalMinutes = Math.floor(total / 60);
  if (form === "totalMinutes") return `${totalMinutes}:${seconds}`;
  const hours = Math.floor(totalMinutes / 60);
  const minutes = totalMinutes % 60;
  const minutesText = form === "clock" || total < 60 ? twoDigits(minutes) : String(minutes);
  return hours > 0 ? `${twoDigits(hours)}:${minutesText}:${seconds}` : `${minutesText}:${seconds}`;
}
