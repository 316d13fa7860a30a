const twoDigits = (value: number) => String(value).padStart(2, "0");

/**
 * A length of time as a clock shows it: 01:05, and 01:02:05 from an hour on; in total minutes 1:05 and 62:05.
 * One that isn't known yet, or that has run out, counts as 0.
 */
export function formatDurationClockText(milliseconds: number, inTotalMinutes = false): string {
  const total = Number.isFinite(milliseconds) ? Math.max(0, Math.floor(milliseconds / 1000)) : 0;
  const minutes = Math.floor(total / 60);
  const seconds = twoDigits(total % 60);
  if (inTotalMinutes) return `${minutes}:${seconds}`;
  const hours = minutes >= 60 ? `${twoDigits(Math.floor(minutes / 60))}:` : "";
  return `${hours}${twoDigits(minutes % 60)}:${seconds}`;
}
