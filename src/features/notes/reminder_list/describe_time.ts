import { dateTimeToDefaultCalendar } from "../../../dates/calendar_date_time";
import { formatCalendarDatePattern } from "../../../dates/format_calendar_date";
import { text } from "../../../l10n/texts";
import type { ReminderPeriod, TimedReminder } from "../data/reminder_periods";

/** When the reminder comes next, or came. */
export function describeTime(
  { time, reminderTime }: Pick<TimedReminder, "time" | "reminderTime">,
  period: ReminderPeriod,
): string {
  const isRepetition = time !== undefined && time !== reminderTime;
  const date = dateTimeToDefaultCalendar(new Date(time ?? reminderTime));
  const isThisYear = date.year === dateTimeToDefaultCalendar(new Date()).year;
  const dayOfYear = isThisYear ? "d MMMM" : "d MMMM yyyy";
  const day = isRepetition && period === "week" ? "EEEE" : dayOfYear;
  const line = formatCalendarDatePattern(date, `${day} H:mm`);
  return isRepetition ? `${text("repeat_on")} ${line}` : line;
}
