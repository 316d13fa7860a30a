/**
 * The seconds of a length of time as the service writes it: "1:30:00" and "1:30" are an hour and a half, "90" are
 * seconds. More parts than these are no time at all; what is no number gives nothing.
 */
export function parseDurationText(text: string): number | undefined {
  const parts = text.split(":");
  if (!parts.every((part) => /^\s*\d+\s*$/.test(part))) return undefined;
  const [first = 0, second = 0, third = 0] = parts.map(Number);
  if (parts.length > 3) return 0;
  return parts.length === 1 ? first : first * 3600 + second * 60 + third;
}
