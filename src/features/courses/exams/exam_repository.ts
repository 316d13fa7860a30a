import { ApiClient } from "../../../core/api/api_client";
import { ApiError } from "../../../core/api/api_error";
import { buildApiUrl } from "../../../core/api/api_url";
import { readAnswerItem } from "../../../core/api/read_answer";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { timeIsUp } from "../../../ui/questions/question_run";
import type { QuestionsToAnswer } from "../../../ui/questions/read_questions";
import { type Exam, type ExamResult, readExamResult, readStartedExam } from "./exam";

/** Why an exam can't be taken: it is no longer open, its time has run out, or the user has failed it too often. */
export type ExamRefusal = "closed" | "timeUp" | "removed";

const refusalsById: Readonly<Record<number, ExamRefusal>> = {
  5901: "closed",
  [timeIsUp]: "timeUp",
  5896: "removed",
};

export const examRefusal = (error: unknown): ExamRefusal | undefined =>
  error instanceof ApiError ? refusalsById[error.id ?? 0] : undefined;

const urlOf = (name: string) => buildApiUrl(`course/courseApi/${name}/`, { lang: true });

export class ExamRepository {
  readonly #client = serviceRegistry.get(ApiClient);

  /** The first time, the clock begins to run. Later it goes on with the answers given so far. */
  async start({ courseId, sessionId }: Exam, signal?: AbortSignal): Promise<QuestionsToAnswer> {
    const { json, sentAt } = await (sessionId === undefined
      ? this.#client.getApiRequest(urlOf("takingFinalExam"), { query: { course_id: courseId }, signal })
      : this.#client.getApiRequest(urlOf("takingOfflineExam"), { query: { session_id: sessionId }, signal }));
    return readAnswerItem(json, (data) => readStartedExam(data, sentAt ?? new Date()));
  }

  async sendAnswer(examId: number, questionId: number, choiceId: number): Promise<void> {
    const body = { exam_id: examId, question_id: questionId, choice_id: choiceId };
    await this.#client.postApiRequest(urlOf("addExamAnswer"), body, { keepalive: true });
  }

  async finish({ courseId, sessionId }: Exam): Promise<ExamResult> {
    const { json } = await (sessionId === undefined
      ? this.#client.postApiRequest(urlOf("finishFinalExam"), { id: courseId })
      : this.#client.getApiRequest(urlOf("finishOffilineExam"), { query: { session_id: sessionId } }));
    return readAnswerItem(json, (data) => readExamResult(data, json.integer("id")));
  }
}
