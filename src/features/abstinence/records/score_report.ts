import type { JsonRecord } from "../../../core/api/json_record";
import type { CalendarDate } from "../../../dates/calendar_date";
import { dateTimeToDefaultCalendar } from "../../../dates/calendar_date_time";
import { parseIsoDateTime } from "../../../dates/parse_iso_date_time";

export interface DailyScore {
  readonly date: CalendarDate;
  readonly score: number;
}

/** What came of a programme. */
export interface AbstinenceScoreReport {
  /** The points for taking part. */
  readonly attemptRate: number;
  /** The points of the daily scores. */
  readonly scoreRate: number;
  readonly dailyScores: readonly DailyScore[];
}

export function readScoreReport(json: JsonRecord): AbstinenceScoreReport | undefined {
  const points = json.record("userScore");
  const scoreRate = points.integer("scoreRate");
  if (scoreRate === undefined || !json.list("dailyScores")) return undefined;
  return {
    attemptRate: points.integer("AttemptRate") ?? points.integer("attemptRate") ?? 0,
    scoreRate,
    dailyScores: json.records("dailyScores", (day) => {
      const moment = parseIsoDateTime(day.text("date") ?? "");
      const score = day.real("score");
      return moment && score !== undefined ? { date: dateTimeToDefaultCalendar(moment), score } : undefined;
    }),
  };
}
