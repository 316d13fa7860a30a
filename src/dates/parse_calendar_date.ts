import { toLatinDigits } from "../l10n/digits";
import { type CalendarDate, initCalendarDate } from "./calendar_date";
import { dateTimeToCalendarSystem } from "./calendar_date_time";
import { type CalendarSystem, defaultCalendarForLanguage } from "./calendar_system";
import { parseIsoDateTime } from "./parse_iso_date_time";

/** The pattern of the texts that name a moment by ISO 8601. */
const isoPattern = "yyyy-MM-ddTHH:mm:ss.mmmuuuZ";

/**
 * Reads a text into a date of a calendar; null when it doesn't fit the pattern. The text of a moment is
 * converted to the calendar. Any other pattern, made of yyyy, MM, dd, HH, mm, ss and what stands between
 * them, reads numbers that already are those of the calendar.
 */
export function parseCalendarDateText(
  system: CalendarSystem,
  text: string,
  pattern = isoPattern,
): CalendarDate | null {
  const latin = toLatinDigits(text.trim());
  if (pattern === isoPattern) {
    const dateTime = parseIsoDateTime(latin);
    return dateTime && dateTimeToCalendarSystem(system, dateTime);
  }
  const letters = pattern.match(/[a-z]+/gi) ?? [];
  const numbers = latin.match(/\d+/g) ?? [];
  if (latin.replace(/\d+/g, "0") !== pattern.replace(/[a-z]+/gi, "0")) return null;
  const field = (letter: string, missing: number) => {
    const index = letters.findIndex((token) => token.startsWith(letter));
    return index < 0 ? missing : Number(numbers[index]);
  };
  const [year, month, day] = [field("y", 1), field("M", 1), field("d", 1)];
  const time = { hour: field("H", 0), minute: field("m", 0), second: field("s", 0) };
  const fits =
    year >= 1 &&
    year <= 9999 &&
    month >= 1 &&
    month <= 12 &&
    day >= 1 &&
    day <= 31 &&
    time.hour < 24 &&
    time.minute < 60 &&
    time.second < 60;
  return fits ? initCalendarDate(system, year, month, day, time) : null;
}

/** As `parseCalendarDateText`, in the calendar of the app's language. */
export function parseDateTextInDefaultCalendar(text: string, pattern?: string): CalendarDate | null {
  return parseCalendarDateText(defaultCalendarForLanguage(), text, pattern);
}
