import type { CalendarDate } from "../../dates/calendar_date";
import { formatCalendarDatePattern } from "../../dates/format_calendar_date";
import { text } from "../../l10n/texts";
import { Icon } from "../controls/icon";
import { Text } from "../controls/text";
import styles from "./date_range.module.css";

/** When something begins and when it ends. */
export function DateRange({ start, end }: { start: CalendarDate; end: CalendarDate }) {
  const [first, last] = [start, end].map((date) => formatCalendarDatePattern(date, "d MMMM yyyy"));
  return (
    <div className={styles.range}>
      <Icon name="clock" size={13} color="var(--accent-teal)" />
      <Text size={10} weight={700} lines={2}>
        {text("starts_from_ends_on", first!, last!)}
      </Text>
    </div>
  );
}
