import type { CalendarDate } from "../../dates/calendar_date";
import { text } from "../../l10n/texts";
import { markLatin } from "../../ui/controls/mark_latin";
import { Text } from "../../ui/controls/text";
import { DateRange } from "../../ui/dates/date_range";
import styles from "./abstinence.module.css";
import type { Sin } from "./records/programme";

interface ProgrammeSummaryProps {
  category?: Sin;
  start?: CalendarDate;
  end?: CalendarDate;
}

/** The sin that a programme is about, and when it is. */
export const ProgrammeSummary = ({ category, start, end }: ProgrammeSummaryProps) => (
  <>
    <Text as="h2" size={14} weight={700} color="title">
      {category?.name ?? text("no_translate")}
    </Text>
    {start && end && <DateRange start={start} end={end} />}
    {category?.description && <p className={styles.description}>{markLatin(category.description)}</p>}
  </>
);
