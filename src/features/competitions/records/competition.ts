import type { JsonRecord } from "../../../core/api/json_record";
import type { CalendarDate } from "../../../dates/calendar_date";
import { compareCalendarDates } from "../../../dates/compare_calendar_dates";
import { parseDurationText } from "../../../dates/parse_duration_text";
import { serverMomentFromJsonOrNull } from "../../../dates/server_date_object";
import { text } from "../../../l10n/texts";

export interface Competition {
  readonly id: number;
  readonly title: string;
  readonly description: string;
  readonly start?: CalendarDate;
  readonly end?: CalendarDate;
  /** How long the user may play. */
  readonly minutes?: number;
  readonly questionCount?: number;
  readonly inviteLink?: string;
  /** What the user earns by inviting friends. */
  readonly invitePoints?: number;
  /** Over, and listed among those that the user has taken part in. */
  readonly isHistory: boolean;
  readonly isDone: boolean;
  readonly isDoing: boolean;
  readonly canJoin: boolean;
}

export function readCompetition(json: JsonRecord): Competition | undefined {
  const id = json.integer("id");
  if (id === undefined) return undefined;
  const dateOf = (key: string) => serverMomentFromJsonOrNull(json.record(key).value)?.calendarDate;
  const start = dateOf("startDateObj");
  const seconds = parseDurationText(json.text("duration") ?? "");
  const isHistory = json.flag("isHistory") ?? false;
  const hasBegun = !start || compareCalendarDates(start, new Date()) <= 0;
  return {
    id,
    title: json.text("title") ?? text("no_translate"),
    description: json.text("description") ?? text("no_translate"),
    start,
    end: dateOf("endDateObj"),
    minutes: seconds === undefined ? undefined : Math.floor(seconds / 60),
    questionCount: json.integer("questionNumbers"),
    inviteLink: json.text("inviteLink")?.trim() || undefined,
    invitePoints: json.integer("sharePoint"),
    isHistory,
    isDone: !isHistory && (json.flag("isDone") ?? false),
    isDoing: json.flag("isDoing") ?? false,
    canJoin: hasBegun && (json.flag("canJoin") ?? false),
  };
}
