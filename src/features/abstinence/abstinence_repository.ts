import { ApiClient } from "../../core/api/api_client";
import { buildApiUrl } from "../../core/api/api_url";
import type { JsonRecord } from "../../core/api/json_record";
import { readAnswerItem, readAnswerList } from "../../core/api/read_answer";
import { doOnce, warnOfDouble } from "../../core/api/unanswered";
import { serviceRegistry } from "../../core/registry/service_registry";
import { type CalendarDate, convertDateToCalendarSystem } from "../../dates/calendar_date";
import { formatCalendarDatePattern } from "../../dates/format_calendar_date";
import {
  type PastProgramme,
  type Programme,
  type ProgrammeDetails,
  readPastProgramme,
  readProgramme,
  readProgrammeDetails,
  readSin,
  type Sin,
} from "./records/programme";
import { type AbstinenceScoreReport, readScoreReport } from "./records/score_report";

/** Programmes for everybody, or those that the user has made for himself. */
export type ProgrammeKind = "public" | "private";

const programmes = "leaveSin/leaveSinApi/";
const participations = "leaveSin/userLeaveSinApi/";
const scores = "leaveSin/userLeaveSinScoreApi/";
const categories = "category/categoryApi/";

const listPaths: Readonly<Record<ProgrammeKind, string>> = {
  public: `${programmes}getPublicLeaveSins/`,
  private: `${programmes}getPrivateLeaveSins/`,
};

/** The requests of the forty days of abstinence. All of them need an account. */
export class AbstinenceRepository {
  readonly #client = serviceRegistry.get(ApiClient);

  async readProgrammes(kind: ProgrammeKind, signal?: AbortSignal): Promise<Programme[]> {
    return readAnswerList(await this.#get(listPaths[kind], {}, signal), readProgramme);
  }

  async readProgramme(id: number, signal?: AbortSignal): Promise<ProgrammeDetails> {
    const answer = await this.#get(`${programmes}getParticipatedLeaveSin/`, { id }, signal);
    return readAnswerItem(answer, readProgrammeDetails);
  }

  async readSins(signal?: AbortSignal): Promise<Sin[]> {
    return readAnswerList(await this.#get(`${categories}getLeaveSinCategories/`, {}, signal), readSin);
  }

  /** A sin that the user has named himself. */
  async addSin(name: string): Promise<Sin> {
    const { json } = await this.#client.postApiRequest(buildApiUrl(`${categories}addCategory/`), { name });
    return readAnswerItem(json, readSin);
  }

  async addProgramme(sinId: number, start: CalendarDate): Promise<Programme> {
    const body = { name: null, category_id: sinId, startDate: writeDay(start) };
    const { json } = await warnOfDouble("چله‌های خصوصی خود", () =>
      this.#client.postApiRequest(buildApiUrl(`${programmes}addLeaveSin/`), body),
    );
    return readAnswerItem(json, readProgramme);
  }

  async join(programmeId: number): Promise<void> {
    const body = { leaveSin_id: programmeId };
    await this.#client.postApiRequest(buildApiUrl(`${participations}addUserLeaveSin/`), body);
  }

  async withdraw(participationId: number): Promise<void> {
    const body = { id: participationId };
    const url = buildApiUrl(`${participations}deleteUserLeaveSin/`);
    await doOnce(`abstinence ${participationId}`, () => this.#client.deleteApiRequest(url, body));
  }

  /** Stores the score of today and gives the average of all. */
  async addScore(participationId: number, score: number): Promise<number> {
    const body = { userLeaveSin_id: participationId, score };
    const { json } = await this.#client.postApiRequest(buildApiUrl(`${scores}addUserLeaveSinScore/`), body);
    return readAnswerItem(json, (answer) => answer.real("average"));
  }

  async readHistory(signal?: AbortSignal): Promise<PastProgramme[]> {
    return readAnswerList(await this.#get(`${programmes}getLeaveSins/`, {}, signal), readPastProgramme);
  }

  async removeFromHistory(ids: readonly number[]): Promise<void> {
    await this.#client.putApiRequest(buildApiUrl(`${participations}disableUserLeaveSins/`), { ids });
  }

  async readScoreReport(participationId: number, signal?: AbortSignal): Promise<AbstinenceScoreReport> {
    const query = { userLeaveSin_id: participationId };
    return readAnswerItem(await this.#get(`${scores}getUserLeaveSinScores/`, query, signal), readScoreReport);
  }

  async #get(path: string, query: Record<string, number>, signal?: AbortSignal): Promise<JsonRecord> {
    return (await this.#client.getApiRequest(buildApiUrl(path), { query, signal })).json;
  }
}

/** A day without a zone, so that it is the same one wherever it is read. */
const writeDay = (date: CalendarDate): string =>
  `${formatCalendarDatePattern(convertDateToCalendarSystem(date, "Gregorian"), "yyyy-MM-dd")}T00:00:00.000`;
