import { useCallback, useMemo, useState } from "react";
import { addDaysToCalendarDate } from "../../../dates/add_to_calendar_date";
import { type CalendarDate, initCalendarDate } from "../../../dates/calendar_date";
import { todayInCalendarSystem, todayInUserCalendar } from "../../../dates/calendar_date_time";
import { calendars } from "../../../dates/calendars";
import { compareCalendarDays } from "../../../dates/compare_calendar_dates";
import { formatCalendarDatePattern } from "../../../dates/format_calendar_date";
import type { MonthYear } from "../../../dates/month_year";
import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { Pressable } from "../../../ui/controls/pressable";
import { MonthPager } from "../../../ui/dates/month_pager";
import { endOfProgramme } from "../records/programme";
import type { DailyScore } from "../records/score_report";
import styles from "./abstinence_calendar_view.module.css";

interface AbstinenceCalendarViewProps {
  /** The first of the forty days. */
  start?: CalendarDate;
  /** What the user has given himself, written on the days. */
  scores?: readonly DailyScore[];
  /** Lets the user choose the first day, from tomorrow on. */
  onStart?: (start: CalendarDate) => void;
}

/** The forty days of a programme as a band through the months. */
export function AbstinenceCalendarView({ start, scores, onStart }: AbstinenceCalendarViewProps) {
  const [today] = useState(() => (start ? todayInCalendarSystem(start.system) : todayInUserCalendar()));
  const tomorrow = useMemo(() => addDaysToCalendarDate(today, 1), [today]);
  const end = useMemo(() => start && endOfProgramme(start), [start]);
  const firstMonth = onStart || !start ? tomorrow : start;
  const [month, setMonth] = useState<MonthYear>(firstMonth);

  const renderDay = useCallback(
    (date: CalendarDate) => {
      const isInside =
        start && end && compareCalendarDays(date, start) >= 0 && compareCalendarDays(date, end) <= 0;
      const isPast = compareCalendarDays(date, onStart ? tomorrow : today) < 0;
      const score = scores?.find((one) => compareCalendarDays(one.date, date) === 0)?.score;
      const cell = (
        <span
          className={styles.day}
          data-inside={isInside || undefined}
          data-first={(isInside && compareCalendarDays(date, start) === 0) || undefined}
          data-last={(isInside && compareCalendarDays(date, end) === 0) || undefined}
          data-today={compareCalendarDays(date, today) === 0 || undefined}
          data-past={isPast || undefined}
        >
          {date.day}
          {score !== undefined && <span className={styles.score}>{Math.round(score)}</span>}
        </span>
      );
      if (!onStart) return cell;
      return (
        <Pressable
          className={styles.choice}
          radius={10}
          aria-label={formatCalendarDatePattern(date, "d MMMM")}
          aria-pressed={start !== undefined && compareCalendarDays(date, start) === 0}
          aria-disabled={isPast}
          onPress={() => !isPast && onStart(date)}
        >
          {cell}
        </Pressable>
      );
    },
    [start, end, today, tomorrow, scores, onStart],
  );

  const renderEdge = useCallback(
    (side: "before" | "after", { year, month: number }: MonthYear) => {
      if (!start || !end) return undefined;
      const first = initCalendarDate(start.system, year, number, 1);
      const last = { ...first, day: calendars[start.system].daysInMonth(year, number) };
      const isBefore = side === "before";
      const goesOn = isBefore
        ? compareCalendarDays(start, first) < 0 && compareCalendarDays(end, first) >= 0
        : compareCalendarDays(end, last) > 0 && compareCalendarDays(start, last) <= 0;
      if (!goesOn) return undefined;
      return (
        <span className={styles.edge} data-first={isBefore || undefined} data-last={!isBefore || undefined}>
          {text(side)}
          <Icon name={isBefore ? "arrow_right" : "arrow_left"} size={10} />
        </span>
      );
    },
    [start, end],
  );

  return (
    <MonthPager
      system={today.system}
      month={month}
      onMonth={setMonth}
      firstMonth={firstMonth}
      monthCount={onStart || !start || !end ? undefined : countMonths(start, end)}
      renderDay={renderDay}
      renderEdge={renderEdge}
    />
  );
}

const countMonths = (first: MonthYear, last: MonthYear): number =>
  12 * (last.year - first.year) + last.month - first.month + 1;
