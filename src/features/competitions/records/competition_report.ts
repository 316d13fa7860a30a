import type { JsonRecord } from "../../../core/api/json_record";
import type { CalendarDate } from "../../../dates/calendar_date";
import { pastDateFromJson } from "../../../dates/server_date_object";

/** What came of the user's part in a competition. */
export interface CompetitionReport {
  readonly score?: number;
  readonly questionCount?: number;
  readonly rightAnswers?: number;
  readonly wrongAnswers?: number;
  readonly nationalRank?: number;
  readonly participants?: number;
  readonly playedAt?: CalendarDate;
}

export const readCompetitionReport = (json: JsonRecord): CompetitionReport | undefined =>
  json.has("id")
    ? {
        score: json.integer("score"),
        questionCount: json.integer("questionNumbers"),
        rightAnswers: json.integer("rightAnswers"),
        wrongAnswers: json.integer("wrongAnswers"),
        nationalRank: json.integer("nationalRank"),
        participants: json.integer("participants"),
        playedAt: pastDateFromJson(json.record("createAtObj").value),
      }
    : undefined;
