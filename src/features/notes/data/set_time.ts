interface Stored {
  readonly reminderTime?: unknown;
  readonly timezoneOffset?: unknown;
}

/** The columns of a time that is set where the user is now. */
export const writeTime = (reminderTime: number | null) => ({
  reminderTime,
  timezoneOffset: reminderTime === null ? null : findTimezoneOffset(reminderTime),
});

/** The hour that was set, also when the user has travelled to another time zone since. Old rows don't know from which. */
export function readTime({ reminderTime, timezoneOffset }: Stored): number | null {
  if (typeof reminderTime !== "number") return null;
  if (typeof timezoneOffset !== "number") return reminderTime;
  return reminderTime + (findTimezoneOffset(reminderTime) - timezoneOffset) * 60_000;
}

const findTimezoneOffset = (time: number): number => new Date(time).getTimezoneOffset();
