import { useState } from "react";
import type { CalendarDate } from "../../../dates/calendar_date";
import { todayInUserCalendar } from "../../../dates/calendar_date_time";
import { type DateEntry, dateEntryOf, dateOfEntry } from "../../../dates/date_entry";
import { formatCalendarDatePattern } from "../../../dates/format_calendar_date";
import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { Text } from "../../../ui/controls/text";
import { DateField } from "../../../ui/dates/date_field";
import { ConfirmDialog } from "../../../ui/feedback/confirm_dialog";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { showToastMessage } from "../../../ui/feedback/toast";
import { useRoute } from "../../../ui/screen/route_context";
import { lunarYears } from "./lunar_years";
import styles from "./show_go_to_date_dialog.module.css";

/** Asks for any day of a date's calendar. Gives nothing when the user leaves without one. */
export const showGoToDateDialog = (initial = todayInUserCalendar()): Promise<CalendarDate | undefined> =>
  showAppDialog<CalendarDate>(() => <GoToDateDialog initial={initial} />).closed;

function GoToDateDialog({ initial }: { initial: CalendarDate }) {
  const dialog = useRoute<CalendarDate>();
  const [entry, setEntry] = useState<DateEntry>(dateEntryOf(initial));
  const date = dateOfEntry(entry);
  return (
    <ConfirmDialog
      title={text("go_to_date")}
      confirmLabel={text("go_to_date")}
      bodyPadding="10px 0 25px"
      onConfirm={() => (date ? dialog.close(date) : showToastMessage(text("invalid_date")))}
    >
      <DateField value={entry} years={lunarYears(entry.system)} onChange={setEntry} />
      <DateLine date={date} />
    </ConfirmDialog>
  );
}

/** A date in words, as long as there is one. */
export const DateLine = ({ date }: { date: CalendarDate | undefined }) => (
  <div className={styles.line}>
    <Text weight={700} color="title">
      {date ? formatCalendarDatePattern(date, "EEEE d MMMM yyyy") : ""}
    </Text>
    <Icon name="calendar" size={20} color="var(--accent-teal)" />
  </div>
);
