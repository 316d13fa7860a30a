const iranianClock = new Intl.DateTimeFormat("en-u-ca-persian-nu-latn", {
  timeZone: "Asia/Tehran",
  year: "numeric",
  month: "2-digit",
  day: "2-digit",
  hour: "2-digit",
  minute: "2-digit",
  second: "2-digit",
  hourCycle: "h23",
});

/** A moment as the service writes it: by the calendar and the clocks of Iran. */
export function writeMoment(time: number): object {
  const parts = Object.fromEntries(iranianClock.formatToParts(time).map(({ type, value }) => [type, value]));
  return {
    jalali_date: `${parts.year}-${parts.month}-${parts.day}`,
    jalali_time: `${parts.hour}:${parts.minute}:${parts.second}`,
  };
}
