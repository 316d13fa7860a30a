import { JsonRecord } from "../../../core/api/json_record";
import { addClockTimeToCalendarDate } from "../../../dates/add_to_calendar_date";
import type { CalendarDate } from "../../../dates/calendar_date";
import { calendarDateEpochMilliseconds } from "../../../dates/calendar_date_time";
import { clockTimeFromJson, clockTimeToMap } from "../../../dates/clock_time";
import { calendarDateFromJson, calendarDateToJson } from "../../../dates/stored_calendar_date";

// Stored by their places in these lists.
const modes = ["daily", "monthly", "yearly", "weekly"] as const;
const ends = ["forever", "endDate", "repeatNumber"] as const;

/** How a reminder repeats. */
export interface RepeatRule {
  readonly mode: (typeof modes)[number];
  readonly end: (typeof ends)[number];
  /** The last moment, for a rule that ends on a date. */
  readonly endsAt?: CalendarDate;
  /** The days of a weekly rule, from 0 for Saturday to 6 for Friday. */
  readonly weekdays: readonly number[];
  /** How often it comes, for a rule that ends after so many times. */
  readonly times?: number;
}

export const newRepeatRule: RepeatRule = { mode: "daily", end: "forever", weekdays: [] };

export function isRepeatRuleValid({ mode, end, endsAt, weekdays, times = 0 }: RepeatRule): boolean {
  if (mode === "weekly" && weekdays.length === 0) return false;
  if (end === "repeatNumber") return times >= 1;
  return end !== "endDate" || (endsAt !== undefined && calendarDateEpochMilliseconds(endsAt) >= Date.now());
}

/** The place in `weekdays` of the day on which a moment lies. */
const weekdayOf = (time: number) => (new Date(time).getDay() + 1) % 7;

/** The rule of a reminder that is moved to another moment: what came each week on its day comes on its new one. */
export function moveRepeatRule(rule: RepeatRule, from: number, to: number): RepeatRule {
  const isOnItsDay = rule.weekdays.length === 1 && rule.weekdays[0] === weekdayOf(from);
  return isOnItsDay ? { ...rule, weekdays: [weekdayOf(to)] } : rule;
}

export function repeatRuleToText({ mode, end, endsAt, weekdays, times }: RepeatRule): string {
  return JSON.stringify({
    repeatEndMode: ends.indexOf(end),
    repeatMode: modes.indexOf(mode),
    repeatEndTime: endsAt ? clockTimeToMap(endsAt) : null,
    repeatEndDate: endsAt ? calendarDateToJson(endsAt) : null,
    selectedWeekdays: weekdays,
    repeatNumber: times ?? null,
  });
}

/** A damaged text, or one by which nothing could repeat, gives no rule. */
export function repeatRuleFromText(text: string | null): RepeatRule | undefined {
  const json = JsonRecord.parse(text ?? "");
  const mode = modes[json?.integer("repeatMode") ?? -1];
  if (!json || !mode) return undefined;
  const date = calendarDateFromJson(json.record("repeatEndDate").value);
  const weekdays = (json.list("selectedWeekdays") ?? []).filter(
    (day): day is number => Number.isInteger(day) && (day as number) >= 0 && (day as number) <= 6,
  );
  if (mode === "weekly" && weekdays.length === 0) return undefined;
  return {
    mode,
    end: ends[json.integer("repeatEndMode") ?? 0] ?? "forever",
    endsAt: date
      ? addClockTimeToCalendarDate(date, clockTimeFromJson(json.record("repeatEndTime").value ?? {}))
      : undefined,
    weekdays,
    times: json.integer("repeatNumber"),
  };
}
