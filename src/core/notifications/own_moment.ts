import { dateTimeToDefaultCalendar } from "../../dates/calendar_date_time";
import { formatCalendarDatePattern } from "../../dates/format_calendar_date";
import { text } from "../../l10n/first_texts";
import { isInTime } from "../../platform/timers/is_in_time";

/** Stands in a body for the moment at which the notification comes: each of a repeating one names its own. */
export const ownMoment = "{moment}";

export function describeMoment(time: number): string {
  const date = dateTimeToDefaultCalendar(new Date(time));
  return `${formatCalendarDatePattern(date, "d MMMM yyyy")} ${text("at")} ${formatCalendarDatePattern(date, "H:mm")}`;
}

/** What is shown of a content for a moment. What was missed says so: a pill would be taken at a wrong hour. */
export function nameOwnMoment<Content extends { readonly title: string; readonly body: string }>(
  content: Content,
  time: number,
): Content {
  const { title, body } = content;
  if (!body.includes(ownMoment)) return content;
  return {
    ...content,
    title: isInTime(time) ? title : text("missed_reminder", title),
    body: body.replace(ownMoment, () => describeMoment(time)),
  };
}
