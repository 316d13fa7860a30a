import { useState } from "react";
import type { CalendarDate } from "../../dates/calendar_date";
import { dateTimeToDefaultCalendar, todayInCalendarSystem } from "../../dates/calendar_date_time";
import { type ClockTime, formatTimeOfDayByPattern } from "../../dates/clock_time";
import { compareCalendarDates } from "../../dates/compare_calendar_dates";
import { type DateEntry, dateEntryOf, dateOfEntry } from "../../dates/date_entry";
import { formatLongDateTime } from "../../dates/format_calendar_date";
import { text } from "../../l10n/texts";
import { GradientButton } from "../controls/gradient_button";
import { Heading } from "../controls/heading";
import { Icon } from "../controls/icon";
import { Pressable } from "../controls/pressable";
import { Text } from "../controls/text";
import { showBottomSheet } from "../feedback/bottom_sheet";
import { useRoute } from "../screen/route_context";
import { DateField } from "./date_field";
import styles from "./date_time_picker.module.css";
import { showTimePicker } from "./show_time_picker";

const yearsToCome = 20;

/** From this one on, and the year of the date in any case. */
function offeredYears({ system, year }: CalendarDate): readonly number[] {
  const thisYear = todayInCalendarSystem(system).year;
  const first = Math.min(year, thisYear);
  const last = Math.max(year, thisYear + yearsToCome - 1);
  return Array.from({ length: last - first + 1 }, (_, place) => first + place);
}

/** The nearest moment to come that people make appointments for. */
function nextFullHour(): CalendarDate {
  const time = new Date();
  time.setHours(time.getHours() + 1, 0, 0, 0);
  return dateTimeToDefaultCalendar(time);
}

const isPast = (moment: CalendarDate): boolean => compareCalendarDates(moment, new Date()) < 0;

/**
 * Lets the user set a moment to the minute: one to come, unless it is told which are too late. Gives nothing when he leaves
 * without saving.
 */
export const showDateTimePicker = (
  title: string,
  initial = nextFullHour(),
  isTooLate = isPast,
): Promise<CalendarDate | undefined> =>
  showBottomSheet<CalendarDate>(
    () => <DateTimePicker title={title} initial={initial} isTooLate={isTooLate} />,
    { label: title, opensAt: "content" },
  ).closed;

interface DateTimePickerProps {
  title: string;
  initial: CalendarDate;
  isTooLate: (moment: CalendarDate) => boolean;
}

function DateTimePicker({ title, initial, isTooLate }: DateTimePickerProps) {
  const sheet = useRoute<CalendarDate>();
  const [entry, setEntry] = useState<DateEntry>(dateEntryOf(initial));
  const [time, setTime] = useState<ClockTime>(initial);
  const [years] = useState(() => offeredYears(initial));
  const day = dateOfEntry(entry);
  const moment = day && { ...day, hour: time.hour, minute: time.minute };
  const isRefused = () => moment === undefined || isTooLate(moment);
  const [, drawAgain] = useState({});
  return (
    <div className={styles.sheet}>
      <Heading icon="time_note" size={16}>
        {title}
      </Heading>
      <DateField value={entry} years={years} onChange={setEntry} />
      <Pressable
        className={styles.time}
        radius={20}
        onPress={async () => {
          const chosen = await showTimePicker(time);
          if (chosen) setTime(chosen);
        }}
      >
        <Icon name="timer_5" size={22} color="var(--accent-teal)" />
        {text("reminder_time")}
        <strong>{formatTimeOfDayByPattern(time)}</strong>
        <Icon name="arrow_down" size={12} />
      </Pressable>
      <Text weight={700} color="title">
        {moment ? formatLongDateTime(moment) : "\u00a0"}
      </Text>
      {moment && isRefused() && (
        <Text size={11} color="var(--error-text)">
          {text("reminder_date_invalid")}
        </Text>
      )}
      <GradientButton
        label={text("save_reminder")}
        disabled={isRefused()}
        // Time goes on while the sheet is open.
        onPress={() => (isRefused() ? drawAgain({}) : sheet.close(moment))}
      />
    </div>
  );
}
