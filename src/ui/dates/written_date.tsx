import type { CalendarDate } from "../../dates/calendar_date";
import { formatCalendarDatePattern } from "../../dates/format_calendar_date";
import { latinLang } from "../../l10n/latin_lang";

/** A date in the words of its own calendar, which may run another way than the text around it. */
export function WrittenDate({ date, pattern }: { date: CalendarDate; pattern: string }) {
  const written = formatCalendarDatePattern(date, pattern);
  return <bdi lang={latinLang(written)}>{written}</bdi>;
}
