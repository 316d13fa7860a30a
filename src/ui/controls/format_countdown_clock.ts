const twoDigits = (value: number): string => String(value).padStart(2, "0");

/** 7 is 00:07, 65 is 1:05 and 3905 is 01:5:05: only the first and the last number are padded, minutes never. */
export function formatCountdownClock(seconds: number): string {
  const minutes = Math.trunc(seconds / 60);
  const rest = twoDigits(seconds % 60);
  if (minutes === 0) return `00:${rest}`;
  if (minutes < 60) return `${minutes}:${rest}`;
  return `${twoDigits(Math.trunc(minutes / 60))}:${minutes % 60}:${rest}`;
}
