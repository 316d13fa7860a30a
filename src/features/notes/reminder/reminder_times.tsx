import { dateTimeToDefaultCalendar } from "../../../dates/calendar_date_time";
import { calendarDateWeekdayName } from "../../../dates/calendar_names";
import { formatCalendarDatePattern } from "../../../dates/format_calendar_date";
import { weekdayEntries } from "../../../dates/weekdays";
import { ordinalDayWord } from "../../../l10n/ordinal_day_word";
import { text } from "../../../l10n/texts";
import { Text } from "../../../ui/controls/text";
import type { Reminder } from "../records/reminder";
import type { RepeatRule } from "../records/repeat_rule";
import { DetailsCard, Fact } from "./details_card";

/** When it comes, how it repeats, and how that ends. */
export function ReminderTimes({ reminder: { reminderTime, rule } }: { reminder: Reminder }) {
  const date = dateTimeToDefaultCalendar(new Date(reminderTime));
  const time = `${text("at")} ${formatCalendarDatePattern(date, "H:mm")}`;
  const lines = () => {
    if (rule?.mode === "weekly") {
      const weekdays = weekdayEntries();
      return rule.weekdays.map((day) => [weekdays[day]!.fullName, time]);
    }
    if (rule?.mode === "monthly") return [[text("every_month"), `${ordinalDayWord(date.day)} ${time}`]];
    if (rule?.mode === "yearly") {
      return [[text("every_year"), `${formatCalendarDatePattern(date, "d MMMM")} ${time}`]];
    }
    return rule ? [[text("every_day"), time]] : [];
  };
  return (
    <DetailsCard title={text("alert_information")}>
      {reminderTime > Date.now() && (
        <Fact icon="calendar" label={calendarDateWeekdayName(date)}>
          {time}
        </Fact>
      )}
      {lines().map(([label, value]) => (
        <Fact key={label} icon="refresh" label={label!}>
          {value}
        </Fact>
      ))}
      {rule && (
        <>
          <Text color="muted">{text("how_to_end")}</Text>
          <Text weight={700} color="title">
            {endText(rule)}
          </Text>
        </>
      )}
    </DetailsCard>
  );
}

function endText({ end, endsAt, times }: RepeatRule): string {
  if (end === "endDate" && endsAt) {
    return text("alert_ends_on", formatCalendarDatePattern(endsAt, "yyyy/MM/dd H:mm"));
  }
  if (end === "repeatNumber" && times) return text("alert_ends_after_repetition", times);
  return text("repeat_forever");
}
