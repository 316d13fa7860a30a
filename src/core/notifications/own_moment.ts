import { dateTimeToDefaultCalendar } from "../../dates/calendar_date_time";
import { formatCalendarDatePattern } from "../../dates/format_calendar_date";
import { text } from "../../l10n/first_texts";
import type { NotificationContent } from "../../platform/notifications/notification_content";

/** Stands in a body for the moment at which the notification comes: each of a repeating one names its own. */
export const ownMoment = "{moment}";

export function describeMoment(time: number): string {
  const date = dateTimeToDefaultCalendar(new Date(time));
  return `${formatCalendarDatePattern(date, "d MMMM yyyy")} ${text("at")} ${formatCalendarDatePattern(date, "H:mm")}`;
}

export const nameOwnMoment = (content: NotificationContent, time: number): NotificationContent => ({
  ...content,
  body: content.body.replace(ownMoment, () => describeMoment(time)),
});
