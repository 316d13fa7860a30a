const clockOf = (timeZone: string) =>
  new Intl.DateTimeFormat("en-u-ca-persian-nu-latn", {
    timeZone,
    year: "numeric",
    month: "2-digit",
    day: "2-digit",
    hour: "2-digit",
    minute: "2-digit",
    second: "2-digit",
    hourCycle: "h23",
  });

const iranianClock = clockOf("Asia/Tehran");
const plainClock = clockOf("UTC");

/** A moment as the service writes it: by the calendar and the clocks of Iran. */
export const writeMoment = (time: number) => write(iranianClock, time);

/** A time that a phone has sent as its own clock shows it, such as "2027-01-02T08:00:00.000". */
export const writeSentTime = (text: string): object => write(plainClock, Date.parse(`${text}Z`));

function write(clock: Intl.DateTimeFormat, time: number) {
  const parts = Object.fromEntries(clock.formatToParts(time).map(({ type, value }) => [type, value]));
  return {
    jalali_date: `${parts.year}-${parts.month}-${parts.day}`,
    jalali_time: `${parts.hour}:${parts.minute}:${parts.second}`,
  };
}
