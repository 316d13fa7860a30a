import type { CSSProperties } from "react";
import { todayInUserCalendar } from "../../../dates/calendar_date_time";
import { calendarDateMonthName, calendarDateWeekdayName } from "../../../dates/calendar_names";
import { formatCalendarDatePattern } from "../../../dates/format_calendar_date";
import { languageCalendarDates } from "../../../dates/language_calendar_dates";
import styles from "./today_dates_header.module.css";

/** Today in the three calendars of the language. */
export function TodayDatesHeader({ colors }: { colors: readonly [string, string] }) {
  const [main, second, third] = languageCalendarDates(todayInUserCalendar());
  return (
    <section className={styles.card} style={{ "--first": colors[0], "--second": colors[1] } as CSSProperties}>
      <p>
        {calendarDateWeekdayName(main)}
        <bdi>{formatCalendarDatePattern(second, "d MMMM yyyy")}</bdi>
      </p>
      <p className={styles.main}>
        <strong>{main.day}</strong>
        {calendarDateMonthName(main)}
      </p>
      <p>
        {calendarDateWeekdayName(third)}
        <bdi>{formatCalendarDatePattern(third, "d MMMM yyyy")}</bdi>
      </p>
    </section>
  );
}
