import { useState } from "react";
import { todayInCalendarSystem, todayInUserCalendar } from "../../../dates/calendar_date_time";
import { compareCalendarDays } from "../../../dates/compare_calendar_dates";
import { type DateEntry, dateEntryOf, dateOfEntry, nearestDateOfEntry } from "../../../dates/date_entry";
import { formatCalendarDatePattern } from "../../../dates/format_calendar_date";
import { text } from "../../../l10n/texts";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { Text } from "../../../ui/controls/text";
import { DateField } from "../../../ui/dates/date_field";
import { showToastMessage } from "../../../ui/feedback/toast";
import { Screen } from "../../../ui/screen/screen";
import { CalendarSelect } from "./calendar_select";
import styles from "./date_tools.module.css";
import { distanceText } from "./distance_text";

/** Counts the days from one date to a later one. */
export function DaysBetweenDatesScreen() {
  const [entries, setEntries] = useState<readonly [DateEntry, DateEntry]>(() => {
    const today = dateEntryOf(todayInUserCalendar());
    return [today, today];
  });
  const [distance, setDistance] = useState<string>();
  const enter = (start: DateEntry, end: DateEntry) => {
    setEntries([start, end]);
    setDistance(undefined);
  };
  const [start, end] = entries;
  const [first, last] = [dateOfEntry(start), dateOfEntry(end)];
  const order = first && last && compareCalendarDays(last, first);
  const calculate = () => {
    if (order === 1) setDistance(distanceText(first!, last!));
    else showToastMessage(text("destination_date_must_be_greater_than_origin_date"));
  };
  const write = (entry: DateEntry) => {
    const date = nearestDateOfEntry(entry);
    return date ? formatCalendarDatePattern(date, "yyyy/MM/dd") : "…";
  };
  return (
    <Screen title={text("calculate_distance")}>
      <div className={styles.page}>
        <div className={styles.card}>
          <CalendarSelect
            value={start.system}
            onChange={(system) => {
              const today = dateEntryOf(todayInCalendarSystem(system));
              enter(today, today);
            }}
          />
          <DateField
            title={text("select_starting_date")}
            value={start}
            onChange={(entry) => enter(entry, end)}
          />
          <DateField
            title={text("select_ending_date")}
            value={end}
            onChange={(entry) => enter(start, entry)}
          />
          <GradientButton
            label={text("calculate")}
            icon="calendar_search"
            iconSize={20}
            disabled={!order}
            onPress={calculate}
          />
        </div>
        <Text weight={700} color="title">
          {text("distance_equal")} :
        </Text>
        <div className={styles.distance}>
          <Text>
            {text("from")} <bdi>{write(start)}</bdi> {text("to")} <bdi>{write(end)}</bdi>
          </Text>
          <Text size={15} weight={700} color="title">
            {distance ?? (order === 0 ? text("no_gap") : "…")}
          </Text>
        </div>
      </div>
    </Screen>
  );
}
