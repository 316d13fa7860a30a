import { type CalendarDate, julianDayOfCalendarDate } from "../../../dates/calendar_date";
import { compareCalendarDates } from "../../../dates/compare_calendar_dates";
import { spellNumberInAppLanguage } from "../../../l10n/spell_number_in_app_language";
import { text } from "../../../l10n/texts";

interface Span {
  readonly start: CalendarDate;
  readonly end: CalendarDate;
}

const dayCount = 40;
const midnight = { hour: 0, minute: 0, second: 0, millisecond: 0 };

/** From its first midnight on. */
export const hasProgrammeStarted = ({ start }: Span, today: CalendarDate): boolean =>
  compareCalendarDates(start, { ...today, ...midnight }) <= 0;

/** Its last day is still a part of it. */
export const hasProgrammeEnded = (programme: Span, today: CalendarDate): boolean =>
  daysLeft(programme, today) < 0;

const daysLeft = ({ end }: Span, today: CalendarDate): number =>
  julianDayOfCalendarDate(end) - julianDayOfCalendarDate(today);

export function buildProgrammeStatusText(programme: Span, today: CalendarDate): string {
  const left = daysLeft(programme, today);
  if (left < 0) return text("cheleh_has_come_to_an_end");
  if (left >= dayCount) return text("abandonment_not_started");
  if (left === 0) return text("last_day_of_cheleh");
  return `${spellNumberInAppLanguage(left)} ${text("days_remaining")}`;
}
