/** A time of the day as a clock shows it: 4.734 hours are 4:44. Seconds are cut. Nothing for no number. */
export function clockTimeText(hours: number): string | undefined {
  if (Number.isNaN(hours)) return undefined;
  const { hour, minute } = clockTimeOf(hours);
  return `${hour}:${String(minute).padStart(2, "0")}`;
}

export function clockTimeOf(hours: number): { hour: number; minute: number } {
  const hour = Math.trunc(hours);
  return { hour, minute: Math.trunc((hours - hour) * 60) };
}
