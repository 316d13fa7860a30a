import { isValidDatePartsInCalendar } from "./valid_calendar_date";

const isoDateTime =
  /^(\d{4})-?(\d\d)-?(\d\d)(?:[T ](\d\d)(?::?(\d\d)(?::?(\d\d)(?:[.,](\d+))?)?)?(?: ?(Z|[+-]\d\d(?::?\d\d)?))?)?$/i;

/**
 * The moment of an ISO 8601 text, or null for any other text. A text without a zone, also one without a time,
 * is taken where the user is.
 */
export function parseIsoDateTime(text: string): Date | null {
  const match = isoDateTime.exec(text.trim());
  if (!match) return null;
  const [, year, month, day, hour = "00", minute = "00", second = "00", fraction = "", zone = ""] = match;
  if (!isValidDatePartsInCalendar("Gregorian", Number(year), Number(month), Number(day))) return null;
  const millisecond = fraction.slice(0, 3).padEnd(3, "0");
  const offset =
    zone.length > 1
      ? `${zone.slice(0, 3)}:${zone.slice(3).replace(":", "").padEnd(2, "0")}`
      : zone.toUpperCase();
  const dateTime = new Date(`${year}-${month}-${day}T${hour}:${minute}:${second}.${millisecond}${offset}`);
  return Number.isNaN(dateTime.getTime()) ? null : dateTime;
}
