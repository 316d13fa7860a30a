import { type ReligiousPracticeType, religiousPracticeTypes } from "../../../core/links/parse_app_link";
import { type CalendarDate, convertDateToCalendarSystem } from "../../../dates/calendar_date";
import { calendarDateMonthName, calendarDateWeekdayName } from "../../../dates/calendar_names";
import { text } from "../../../l10n/texts";
import { shareTextAndFiles } from "../../../ui/feedback/share_text_and_files";
import { buildAppShareLink } from "../../../ui/media/app_share_link";
import type { DayAct } from "../data/day_acts";

/** Shares an act with the way to its prayer and back to its day. */
export function shareAct(
  { name, prayerId }: DayAct,
  kind: ReligiousPracticeType,
  date: CalendarDate,
): Promise<void> {
  const title = describeKind(kind, date);
  const lines = [title, name];
  if (prayerId !== null) lines.push(buildAppShareLink(`prayer/${prayerId}`));
  const { year, month, day } = convertDateToCalendarSystem(date, "Shamsi");
  const place = religiousPracticeTypes.indexOf(kind);
  return shareTextAndFiles({
    title,
    body: lines.join("\n"),
    link: buildAppShareLink(`religious-practice/${place}/${year}-${month}-${day}`),
  });
}

function describeKind(kind: ReligiousPracticeType, date: CalendarDate): string {
  switch (kind) {
    case "daily":
      return `${text("daily_action")} ${date.day} ${text("months")} ${calendarDateMonthName(date)}`;
    case "weekly":
      return `${text("daily_action")} ${calendarDateWeekdayName(date)}`;
    case "monthly":
      return text("monthly_action");
    case "special":
      return text("special_action");
  }
}
