import type { JsonRecord } from "../../../core/api/json_record";
import { parseDurationText } from "../../../dates/parse_duration_text";
import { parseIsoDateTime } from "../../../dates/parse_iso_date_time";
import { type QuestionsToAnswer, readQuestionsToAnswer } from "../../../ui/questions/read_questions";

/** An exam that a course holds. */
export interface Exam {
  readonly courseId: number;
  readonly examId: number;
  /** The session that it is about; the final exam has none. */
  readonly sessionId?: number;
}

export interface ExamResult {
  readonly rightAnswers: number;
  readonly wrongAnswers: number;
  readonly score: number;
  readonly passScore: number;
  readonly isPassed: boolean;
  /** What the exam has done to the user's part in the course: he has come to its end, or failed too often. */
  readonly consequence?: "ended" | "removed";
}

const consequences: Readonly<Record<number, ExamResult["consequence"]>> = { 5906: "ended", 5908: "removed" };

/** `now` is the time by the clock that the exam began by: on a phone it may be any. */
export function readStartedExam(data: JsonRecord, now: Date): QuestionsToAnswer | undefined {
  const start = parseIsoDateTime(data.text("startedAt") ?? "");
  const length = parseDurationText(data.text("duration") ?? "");
  if (!start || length === undefined) return undefined;
  const left = Math.trunc(length - (now.getTime() - start.getTime()) / 1000);
  return readQuestionsToAnswer(data, Math.min(Math.max(left, 0), length));
}

/** `answerId` is the number beside the data: it tells what comes of the result. */
export function readExamResult(data: JsonRecord, answerId: number | undefined): ExamResult | undefined {
  const rightAnswers = data.integer("rightAnswers");
  const wrongAnswers = data.integer("wrongAnswers");
  const score = data.integer("finalScore");
  const passScore = data.integer("examPassScore");
  if (
    rightAnswers === undefined ||
    wrongAnswers === undefined ||
    score === undefined ||
    passScore === undefined
  ) {
    return undefined;
  }
  const consequence = consequences[answerId ?? 0];
  return { rightAnswers, wrongAnswers, score, passScore, isPassed: score >= passScore, consequence };
}
