import { type ReactNode, useCallback } from "react";
import { type CalendarDate, initCalendarDate } from "../../dates/calendar_date";
import {
  calendarDateWeekdayNumber,
  calendarMonthNameTable,
  calendarWeekdayNameTable,
} from "../../dates/calendar_names";
import { type CalendarSystem, isLunar } from "../../dates/calendar_system";
import { calendars } from "../../dates/calendars";
import type { MonthYear } from "../../dates/month_year";
import { text } from "../../l10n/texts";
import { Icon } from "../controls/icon";
import { Pressable } from "../controls/pressable";
import { Pager } from "../lists/pager";
import { Repeat } from "../lists/repeat";
import { Skeleton } from "../lists/skeleton";
import styles from "./month_pager.module.css";

interface MonthPagerProps {
  system: CalendarSystem;
  /** The month shown. */
  month: MonthYear;
  onMonth: (month: MonthYear) => void;
  /** No page comes before this month. Without it they go on without end to both sides. */
  firstMonth?: MonthYear;
  /** How many pages there are from `firstMonth` on. */
  monthCount?: number;
  /** Fills the place of a day, such as with a `DayNumber`. As long as it is the same, no day is drawn again. */
  renderDay: (date: CalendarDate) => ReactNode;
  /** What stands in the places before the first and after the last day of a month. */
  renderEdge?: (side: "before" | "after", month: MonthYear) => ReactNode;
  /** Draws the month's name, such as in a button. */
  renderTitle?: (name: ReactNode) => ReactNode;
}

const pageOfMonth = ({ year, month }: MonthYear) => 12 * year + month - 1;
const monthOfPage = (page: number): MonthYear => ({ year: Math.floor(page / 12), month: (page % 12) + 1 });

/** The official lunar calendar is shown between these years alone. */
const lunarYears = { first: 1356, last: 2077 };

/** A month of days that a finger or a button turns to the next. */
export function MonthPager({
  system,
  month,
  onMonth,
  firstMonth,
  monthCount = 1200,
  renderDay,
  renderEdge,
  renderTitle = (name) => name,
}: MonthPagerProps) {
  const firstPage = firstMonth ? pageOfMonth(firstMonth) : 0;
  const page = pageOfMonth(month);
  const turnTo = (next: number) => onMonth(monthOfPage(next));
  const isFirst =
    page === firstPage || (isLunar(system) && page === pageOfMonth({ year: lunarYears.first, month: 1 }));
  const isLast =
    (firstMonth !== undefined && page === firstPage + monthCount - 1) ||
    (isLunar(system) && month.year === lunarYears.last);
  const renderPage = useCallback(
    (place: number) => (
      <Days
        system={system}
        month={monthOfPage(firstPage + place)}
        renderDay={renderDay}
        renderEdge={renderEdge}
      />
    ),
    [system, firstPage, renderDay, renderEdge],
  );
  return (
    <section className={styles.calendar}>
      <header className={styles.bar}>
        <Pressable className={styles.turn} radius={15} disabled={isFirst} onPress={() => turnTo(page - 1)}>
          {text("previous_month")}
        </Pressable>
        {renderTitle(
          <span className={styles.title}>
            <Icon name="calendar" size={20} color="var(--selection-blue)" />
            {calendarMonthNameTable(system)[month.month - 1]} {month.year}
          </span>,
        )}
        <Pressable className={styles.turn} radius={15} disabled={isLast} onPress={() => turnTo(page + 1)}>
          {text("next_month")}
        </Pressable>
      </header>
      <Weekdays system={system} />
      <div className={styles.pages}>
        <Pager
          // Days of a band through the months may be no buttons.
          tabIndex={renderEdge ? 0 : undefined}
          count={firstMonth && monthCount}
          selected={page - firstPage}
          onSelect={(place) => turnTo(firstPage + place)}
          renderPage={renderPage}
        />
      </div>
    </section>
  );
}

/** Stands in the place of a month until it is known which one it is. */
export const MonthPlaceholder = ({ system }: { system: CalendarSystem }) => (
  <div className={styles.calendar} aria-hidden="true">
    <Skeleton height={60} radius={20} />
    <Weekdays system={system} />
    <div className={styles.pages}>
      <Repeat count={35} columns={7} gap={6}>
        <Skeleton ratio={1} radius={10} />
      </Repeat>
    </div>
  </div>
);

const Weekdays = ({ system }: { system: CalendarSystem }) => (
  <div className={styles.weekdays}>
    {calendarWeekdayNameTable(system).map((name) => (
      <span key={name}>{name}</span>
    ))}
  </div>
);

/** Six weeks hold every month, also one that begins a row lower because something stands before its first day. */
function Days({
  system,
  month,
  renderDay,
  renderEdge,
}: Pick<MonthPagerProps, "system" | "month" | "renderDay" | "renderEdge">) {
  const first = initCalendarDate(system, month.year, month.month, 1);
  const count = calendars[system].daysInMonth(month.year, month.month);
  const column = calendarDateWeekdayNumber(first);
  const before = renderEdge?.("before", month);
  return (
    <div className={styles.days}>
      {before && <div style={{ gridColumn: column === 1 ? 7 : column - 1 }}>{before}</div>}
      {Array.from({ length: count }, (_, place) => (
        <div key={place} style={place === 0 && !before ? { gridColumn: column } : undefined}>
          {renderDay({ ...first, day: place + 1 })}
        </div>
      ))}
      {renderEdge?.("after", month)}
    </div>
  );
}
