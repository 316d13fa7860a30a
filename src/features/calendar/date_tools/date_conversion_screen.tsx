import { useState } from "react";
import { type CalendarDate, convertDateToCalendarSystem } from "../../../dates/calendar_date";
import { todayInCalendarSystem, todayInUserCalendar } from "../../../dates/calendar_date_time";
import type { CalendarSystem } from "../../../dates/calendar_system";
import { calendars } from "../../../dates/calendars";
import { type DateEntry, dateEntryOf, dateOfEntry, nearestDateOfEntry } from "../../../dates/date_entry";
import { text } from "../../../l10n/texts";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { Text } from "../../../ui/controls/text";
import { DateField } from "../../../ui/dates/date_field";
import { WrittenDate } from "../../../ui/dates/written_date";
import { Screen } from "../../../ui/screen/screen";
import { useHolderState } from "../../../ui/screen/use_holder";
import { calendarChanges } from "../data/calendar_changes";
import { lunarYears } from "../go_to_date/lunar_years";
import { DateLine } from "../go_to_date/show_go_to_date_dialog";
import { CalendarSelect } from "./calendar_select";
import styles from "./date_tools.module.css";

const resultCalendars: readonly CalendarSystem[] = ["Gregorian", "Shamsi", "Hijri"];

/** Writes a day of one calendar in the two others. */
export function DateConversionScreen() {
  const [date, setDate] = useState(todayInUserCalendar);
  const [entry, setEntry] = useState<DateEntry>(() => dateEntryOf(date));
  useHolderState(calendarChanges);
  const enter = (next: DateEntry) => {
    setEntry(next);
    setDate(nearestDateOfEntry(next) ?? date);
  };
  return (
    <Screen title={text("date_conversion")} actions={<HomeMenu />}>
      <div className={styles.page}>
        <div className={styles.card}>
          <CalendarSelect
            value={entry.system}
            onChange={(system) => enter(dateEntryOf(todayInCalendarSystem(system)))}
          />
          <DateField value={entry} years={lunarYears(entry.system)} onChange={enter} />
          <DateLine date={dateOfEntry(entry)} />
        </div>
        <Text weight={700} color="title">
          {text("selected_date")} :
        </Text>
        {resultCalendars
          .filter((system) => system !== entry.system)
          .map((system) => (
            <ConvertedDate key={system} date={convertDateToCalendarSystem(date, system)} />
          ))}
      </div>
    </Screen>
  );
}

function ConvertedDate({ date }: { date: CalendarDate }) {
  const { system, year } = date;
  const pattern = system === "Gregorian" ? "E, d MMM yyyy" : "EEEE d MMMM yyyy";
  return (
    <div className={styles.result}>
      <Text size={14} weight={700} color="title">
        {year > 0 ? <WrittenDate date={date} pattern={pattern} /> : text("incalculable")}
      </Text>
      {year > 0 && calendars[system].isLeapYear(year) && <Text size={11}>{text("leap_year")}</Text>}
    </div>
  );
}
