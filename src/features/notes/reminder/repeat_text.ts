import { formatCalendarDatePattern } from "../../../dates/format_calendar_date";
import { weekdayEntries } from "../../../dates/weekdays";
import { text } from "../../../l10n/texts";
import type { RepeatRule } from "../records/repeat_rule";

/** A rule in a few words, such as "every day - forever" or the days of the week. */
export function repeatText(rule: RepeatRule | undefined): string {
  if (!rule) return text("not_configured");
  const weekdays = weekdayEntries();
  const modes = {
    daily: text("every_day"),
    weekly: rule.weekdays.map((day) => weekdays[day]!.shortName).join("، "),
    monthly: text("every_month"),
    yearly: text("every_year"),
  };
  const ends = {
    forever: text("forever"),
    endDate: rule.endsAt ? formatCalendarDatePattern(rule.endsAt, "EEEE d MMMM yyyy") : "",
    repeatNumber: text("repeat_after_text", rule.times ?? 0),
  };
  return `${modes[rule.mode]} - ${ends[rule.end]}`;
}
