import type { CSSProperties } from "react";
import type { CalendarDate } from "../../dates/calendar_date";
import { calendarDateMonthName, calendarDateWeekdayName } from "../../dates/calendar_names";
import { languageCalendarDates } from "../../dates/language_calendar_dates";
import { text } from "../../l10n/texts";
import { inkOn } from "../controls/ink_on";
import { Pressable } from "../controls/pressable";
import styles from "./dates_card.module.css";
import { WrittenDate } from "./written_date";

interface DatesCardProps {
  date: CalendarDate;
  /** At the end of the line and at its start. */
  colors: readonly [string, string];
  /** Makes a button of the day in the middle, which leads back to today. */
  onToday?: () => void;
}

/** A day in the three calendars of the language. */
export function DatesCard({ date, colors, onToday }: DatesCardProps) {
  const [main, second, third] = languageCalendarDates(date);
  const day = (
    <span className={styles.main}>
      <strong>{main.day}</strong>
      {calendarDateMonthName(main)}
    </span>
  );
  return (
    <section
      className={styles.card}
      style={{ "--first": colors[0], "--second": colors[1], color: inkOn(...colors) } as CSSProperties}
    >
      <p>
        {calendarDateWeekdayName(main)}
        <WrittenDate date={second} pattern="d MMMM yyyy" />
      </p>
      {onToday ? (
        <Pressable radius={15} splash="#ffffff3d" title={text("go_today")} onPress={onToday}>
          {day}
        </Pressable>
      ) : (
        day
      )}
      <p>
        {calendarDateWeekdayName(third)}
        <WrittenDate date={third} pattern="d MMMM yyyy" />
      </p>
    </section>
  );
}
