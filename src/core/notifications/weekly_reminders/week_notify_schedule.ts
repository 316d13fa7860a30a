import { type ClockTime, formatTimeOfDayByPattern } from "../../../dates/clock_time";
import { weeklyEntryWeekday } from "../../../dates/weekdays";
import { JsonRecord } from "../../api/json_record";
import { parseClockTimeText } from "./parse_clock_time_text";

/** A time at which a reminder comes, on one day of the week or on every day. */
export interface WeekNotifyEntry {
  /** From 1 for Monday to 7 for Sunday; null for every day. */
  readonly weekday: number | null;
  readonly time: ClockTime;
}

/** When a reminder comes. Without any entry it is off. */
export interface WeekNotifySchedule {
  /** The first time of each chosen day, or the one entry for every day. */
  readonly dayEntries: readonly WeekNotifyEntry[];
  /** Further times of those days. */
  readonly extraTimes: readonly WeekNotifyEntry[];
}

export const emptySchedule: WeekNotifySchedule = { dayEntries: [], extraTimes: [] };

export const isEnabled = ({ dayEntries }: WeekNotifySchedule): boolean => dayEntries.length > 0;

export const isDaily = ({ dayEntries }: WeekNotifySchedule): boolean =>
  dayEntries.length === 1 && dayEntries[0]?.weekday === null;

/** On chosen days of the week. */
export const isWeekly = (schedule: WeekNotifySchedule): boolean => isEnabled(schedule) && !isDaily(schedule);

/** Once a day at this time. */
export const dailySchedule = (time: ClockTime): WeekNotifySchedule => ({
  dayEntries: [{ weekday: null, time }],
  extraTimes: [],
});

/** Keeps the times of the days that stay chosen, and gives the new ones this time. */
export function chooseWeekdays(
  { dayEntries, extraTimes }: WeekNotifySchedule,
  weekdays: readonly number[],
  time: ClockTime,
): WeekNotifySchedule {
  const isChosen = ({ weekday }: WeekNotifyEntry) => weekday !== null && weekdays.includes(weekday);
  const kept = dayEntries.filter(isChosen);
  const added = weekdays.filter((weekday) => !kept.some((entry) => entry.weekday === weekday));
  return {
    dayEntries: [...kept, ...added.map((weekday) => ({ weekday, time }))],
    extraTimes: extraTimes.filter(isChosen),
  };
}

/** Gives a chosen day another time. With a new one for every day the further times go. */
export const changeDayTime = (
  { dayEntries, extraTimes }: WeekNotifySchedule,
  weekday: number | null,
  time: ClockTime,
): WeekNotifySchedule =>
  weekday === null
    ? dailySchedule(time)
    : {
        dayEntries: dayEntries.map((entry) => (entry.weekday === weekday ? { weekday, time } : entry)),
        extraTimes,
      };

const isSameEntry = (one: WeekNotifyEntry, other: WeekNotifyEntry): boolean =>
  one.weekday === other.weekday &&
  one.time.hour === other.time.hour &&
  one.time.minute === other.time.minute &&
  one.time.second === other.time.second;

/** One more time on a day; each only once. */
export const addExtraTime = (schedule: WeekNotifySchedule, entry: WeekNotifyEntry): WeekNotifySchedule =>
  schedule.extraTimes.some((known) => isSameEntry(known, entry))
    ? schedule
    : { ...schedule, extraTimes: [...schedule.extraTimes, entry] };

/** Puts another time in the place of this one, or nothing. */
export const changeExtraTime = (
  schedule: WeekNotifySchedule,
  entry: WeekNotifyEntry,
  change?: Partial<WeekNotifyEntry>,
): WeekNotifySchedule => ({
  ...schedule,
  extraTimes: schedule.extraTimes.flatMap((known) =>
    known !== entry ? [known] : change ? [{ ...known, ...change }] : [],
  ),
});

/**
 * Reads the service's list; anything else is a reminder that is off. One entry that cannot be read fails the whole,
 * for the user would save the schedule without it.
 */
export function weekNotifyScheduleFromJson(list: readonly unknown[] = []): WeekNotifySchedule {
  const dayEntries: WeekNotifyEntry[] = [];
  const extraTimes: WeekNotifyEntry[] = [];
  for (const entry of list.map(readEntry)) {
    const isFurther = dayEntries.some(({ weekday }) => weekday === entry.weekday);
    (isFurther ? extraTimes : dayEntries).push(entry);
  }
  return { dayEntries, extraTimes };
}

function readEntry(value: unknown): WeekNotifyEntry {
  const json = new JsonRecord(value);
  const day = json.integer("weekDay");
  if (day === undefined || day < 0 || day > 7) throw new Error("A weekly reminder names no day");
  return { weekday: weeklyEntryWeekday(day), time: parseClockTimeText(json.text("time") ?? "") };
}

/** The form in which the service takes a schedule. It counts the days from 0 for Saturday; 7 is every day. */
export const weekNotifyScheduleToJson = ({ dayEntries, extraTimes }: WeekNotifySchedule) =>
  [...dayEntries, ...extraTimes].map(({ weekday, time }) => ({
    day: weekday === null ? 7 : (weekday + 1) % 7,
    time: formatTimeOfDayByPattern(time),
  }));
