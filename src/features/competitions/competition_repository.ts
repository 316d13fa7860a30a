import { ApiClient } from "../../core/api/api_client";
import { buildApiUrl } from "../../core/api/api_url";
import type { JsonRecord } from "../../core/api/json_record";
import { readAnswerItem, readAnswerList } from "../../core/api/read_answer";
import { serviceRegistry } from "../../core/registry/service_registry";
import { parseDurationText } from "../../dates/parse_duration_text";
import { type QuestionsToAnswer, readQuestionsToAnswer } from "../../ui/questions/read_questions";
import { type Competition, readCompetition } from "./records/competition";
import { type CompetitionReport, readCompetitionReport } from "./records/competition_report";
import { readSolvedQuestions, type SolvedQuestion } from "./records/solved_question";

const participations = "competition/userCompetitionApi/";
const questions = "question/questionApi/";

/** The requests of the competitions. Whatever is about the user's own part needs an account. */
export class CompetitionRepository {
  readonly #client = serviceRegistry.get(ApiClient);

  /** Those that are open to the user, and those that he has behind him. */
  async readCompetitions(signal?: AbortSignal): Promise<readonly Competition[]> {
    const answer = await this.#get("competition/competitionApi/getCompetitions/", {}, signal);
    return readAnswerList(answer, readCompetition);
  }

  async removeFromHistory(ids: readonly number[]): Promise<void> {
    const url = buildApiUrl(`${participations}disableUserCompetition/`);
    await this.#client.putApiRequest(url, { competition_id: ids });
  }

  /** The first time, the clock begins to run. */
  async readQuestions(id: number, signal?: AbortSignal): Promise<QuestionsToAnswer> {
    const answer = await this.#get(`${questions}getQuestions/`, { competition_id: id }, signal);
    return readAnswerItem(answer, (data) =>
      readQuestionsToAnswer(data, parseDurationText(data.text("endTime") ?? "0")),
    );
  }

  /** Sends an answer that is to hold or to be taken back, and tells whether it holds now. */
  async sendAnswer(questionId: number, choiceId: number, shouldHold = true): Promise<boolean> {
    const url = buildApiUrl("question/userAnswerApi/addAnswer/");
    const body = { question_id: questionId, choice_id: choiceId };
    const send = async () => {
      const { json } = await this.#client.postApiRequest(url, body, { keepalive: true });
      const isEmptyRecord = JSON.stringify(json.record("data").value) === "{}";
      return json.text("data") === undefined && !isEmptyRecord;
    };
    // The service takes back what it gets twice. It may have it from a try without an answer, or another window.
    return (await send()) === shouldHold ? shouldHold : send();
  }

  async finish(id: number): Promise<void> {
    const url = buildApiUrl(`${participations}finishUserCompetition/`);
    await this.#client.getApiRequest(url, { query: { competition_id: id }, mayBeEmpty: true });
  }

  async readReport(id: number, signal?: AbortSignal): Promise<CompetitionReport> {
    const answer = await this.#get(`${participations}getCompetitionReport/`, { competition_id: id }, signal);
    return readAnswerItem(answer, readCompetitionReport);
  }

  async readAnswerSheet(id: number, signal?: AbortSignal): Promise<readonly SolvedQuestion[]> {
    const answer = await this.#get(`${questions}getCompetitionAnswers/`, { competition_id: id }, signal);
    return readSolvedQuestions(answer);
  }

  async #get(path: string, query: Record<string, number>, signal?: AbortSignal): Promise<JsonRecord> {
    const url = buildApiUrl(path);
    return (await this.#client.getApiRequest(url, { query, signal })).json;
  }
}
