import { useState } from "react";
import type { CalendarDate } from "../../dates/calendar_date";
import { todayInUserCalendar } from "../../dates/calendar_date_time";
import { compareCalendarDays } from "../../dates/compare_calendar_dates";
import { formatCalendarDatePattern } from "../../dates/format_calendar_date";
import type { MonthYear } from "../../dates/month_year";
import { text } from "../../l10n/texts";
import { Pressable } from "../controls/pressable";
import { ConfirmDialog } from "../feedback/confirm_dialog";
import { showAppDialog } from "../feedback/show_dialog";
import { showToastMessage } from "../feedback/toast";
import { useRoute } from "../screen/route_context";
import { DayNumber } from "./day_number";
import { MonthPager } from "./month_pager";

interface DatePickerOptions {
  title: string;
  confirmLabel?: string;
  /** Is chosen from the start. It is a date of the user's calendar. */
  initial?: CalendarDate;
  /** Whether today can be chosen. The days before it never can. */
  allowToday?: boolean;
}

/** Lets the user choose a day to come. Gives nothing when he leaves without confirming. */
export const showDatePicker = (options: DatePickerOptions): Promise<CalendarDate | undefined> =>
  showAppDialog<CalendarDate>(() => <DatePicker {...options} />).closed;

function DatePicker({
  title,
  confirmLabel = text("confirm_btn"),
  initial,
  allowToday = false,
}: DatePickerOptions) {
  const dialog = useRoute<CalendarDate>();
  const [today] = useState(todayInUserCalendar);
  const [chosen, setChosen] = useState(initial);
  const [month, setMonth] = useState<MonthYear>(initial ?? today);
  const returnToToday = () => {
    setChosen(undefined);
    setMonth(today);
  };
  const renderDay = (date: CalendarDate) => {
    const distance = compareCalendarDays(date, today);
    const isChosen = chosen !== undefined && compareCalendarDays(date, chosen) === 0;
    const isOpen = distance > 0 || (distance === 0 && allowToday);
    return (
      <Pressable
        radius={13}
        aria-label={formatCalendarDatePattern(date, "d MMMM")}
        aria-pressed={isChosen}
        aria-disabled={!isOpen}
        onPress={() => isOpen && setChosen(date)}
      >
        <DayNumber day={date.day} isToday={distance === 0} isChosen={isChosen} faded={distance < 0} />
      </Pressable>
    );
  };
  return (
    <ConfirmDialog
      icon="calendar"
      title={title}
      inline
      confirmLabel={confirmLabel}
      cancelLabel={text("cancel_second")}
      bodyPadding="15px 0"
      onConfirm={() => (chosen ? dialog.close(chosen) : showToastMessage(text("no_date_selected_error")))}
    >
      <MonthPager
        system={today.system}
        month={month}
        onMonth={setMonth}
        renderDay={renderDay}
        renderTitle={(name) => (
          <Pressable radius={15} onPress={returnToToday}>
            {name}
          </Pressable>
        )}
      />
    </ConfirmDialog>
  );
}
