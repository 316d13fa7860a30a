import { memo, useCallback } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { type CalendarDate, initCalendarDate, julianDayOfCalendarDate } from "../../../dates/calendar_date";
import { calendarDateWeekdayNumber } from "../../../dates/calendar_names";
import type { CalendarSystem } from "../../../dates/calendar_system";
import { compareCalendarDays } from "../../../dates/compare_calendar_dates";
import type { DateParts } from "../../../dates/date_parts";
import { formatCalendarDatePattern } from "../../../dates/format_calendar_date";
import { text } from "../../../l10n/texts";
import { Collapse } from "../../../ui/controls/collapse";
import { Icon } from "../../../ui/controls/icon";
import { Menu } from "../../../ui/controls/menu";
import { Pressable } from "../../../ui/controls/pressable";
import { Text } from "../../../ui/controls/text";
import { DayNumber } from "../../../ui/dates/day_number";
import { MonthPager } from "../../../ui/dates/month_pager";
import { useHolderState } from "../../../ui/screen/use_holder";
import type { CalendarPageHolder } from "./calendar_page_holder";
import styles from "./month_view.module.css";

const menuTime = 3000;

interface MonthViewProps {
  holder: CalendarPageHolder;
  onGoToDate: () => unknown;
}

/** The month with its holidays. A tap on a day chooses it and offers its acts. */
export function MonthView({ holder, onGoToDate }: MonthViewProps) {
  const { today, chosen, month, holidays } = useHolderState(holder);
  const renderDay = useCallback(
    (date: CalendarDate) => (
      <Day
        holder={holder}
        system={date.system}
        year={date.year}
        month={date.month}
        day={date.day}
        isToday={compareCalendarDays(date, today) === 0}
        isChosen={chosen !== undefined && compareCalendarDays(date, chosen) === 0}
        isHoliday={calendarDateWeekdayNumber(date) === 7 || holidays.has(julianDayOfCalendarDate(date))}
      />
    ),
    [holder, today, chosen, holidays],
  );
  return (
    <div>
      <MonthPager
        system={today.system}
        month={month}
        onMonth={(next) => holder.turnTo(next)}
        renderDay={renderDay}
        renderTitle={(name) => (
          <Menu
            entries={[{ label: text("go_to_date"), icon: "search", onSelect: onGoToDate }]}
            closesAfter={menuTime}
          >
            {name}
          </Menu>
        )}
      />
      <Collapse open={month.month !== today.month} duration={200}>
        <Pressable className={styles.today} radius={20} onPress={() => holder.goTo(today)}>
          <strong>{text("go_today")}</strong>
          <Text as="span" color="body">
            {formatCalendarDatePattern(today, "EEEE d MMMM yyyy")}
          </Text>
          <Icon name="calendar_search" size={24} color="var(--accent-text)" />
        </Pressable>
      </Collapse>
    </div>
  );
}

interface DayProps extends DateParts {
  holder: CalendarPageHolder;
  system: CalendarSystem;
  isToday: boolean;
  isChosen: boolean;
  isHoliday: boolean;
}

/** Of all the days, only those are drawn again that look different. */
const Day = memo(({ holder, system, year, month, day, ...look }: DayProps) => {
  const date = initCalendarDate(system, year, month, day);
  return (
    <Menu
      label={formatCalendarDatePattern(date, "d MMMM")}
      entries={[
        {
          label: text("daily_acts"),
          icon: "schedule",
          onSelect: () => pushScreenRoute("ReligiousPracticeScreen", { date }),
        },
      ]}
      inPassing
      closesAfter={menuTime}
      onOpen={() => holder.choose(date)}
    >
      <DayNumber day={day} {...look} />
    </Menu>
  );
});
