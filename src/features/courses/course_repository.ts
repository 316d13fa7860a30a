import { ApiClient } from "../../core/api/api_client";
import { ApiError } from "../../core/api/api_error";
import { buildApiUrl } from "../../core/api/api_url";
import type { JsonRecord } from "../../core/api/json_record";
import { readAnswerItem, readAnswerList } from "../../core/api/read_answer";
import { serviceRegistry } from "../../core/registry/service_registry";
import {
  type CourseCity,
  type CourseDetails,
  type CourseSummary,
  type CourseTopic,
  type MyCourse,
  readCourseDetails,
  readCourseSummary,
  readMyCourse,
  readTopic,
} from "./records/course";
import { type ClassSession, type Lesson, readClassSession, readLesson } from "./records/session";

/** The lists of the catalogue, as the service counts them. */
const courseLists = { inPerson: 0, nonAttendance: 1 } as const;
export type CourseListKind = keyof typeof courseLists;

/** Why the user has no course: it is over, he has missed too many sessions, or he has not registered for one. */
export type CourseLoss = "ended" | "removed" | "none";

const lossesById: Readonly<Record<number, CourseLoss>> = { 6159: "ended", 6158: "removed", 5873: "none" };

const sessionLists = { inPerson: "getInPersonSessions", online: "getOnlineSessions" } as const;
export type ClassMode = keyof typeof sessionLists;

/** What the user has chosen for a course in person. */
export interface CourseChoice {
  readonly city: CourseCity;
  /** Left out where the course has no book. */
  readonly hasBook?: boolean;
}

export interface CoursePayment {
  /** In rials. */
  readonly price: number;
  /** The address of the page on which it is paid. */
  readonly page?: string;
}

export class CourseRepository {
  readonly #client = serviceRegistry.get(ApiClient);

  async readCourses(kind: CourseListKind, signal?: AbortSignal): Promise<CourseSummary[]> {
    const url = buildApiUrl("course/courseApi/getCourses/", { lang: true });
    const { json } = await this.#client.getApiRequest(url, { query: { type: courseLists[kind] }, signal });
    return readAnswerList(json, readCourseSummary);
  }

  async readCourse(id: number, signal?: AbortSignal): Promise<CourseDetails> {
    const url = buildApiUrl("course/courseApi/getCourse/", { lang: true });
    const { json } = await this.#client.getApiRequest(url, { query: { id }, signal });
    return readAnswerItem(json, readCourseDetails);
  }

  async readMyCourse(signal?: AbortSignal): Promise<MyCourse | CourseLoss> {
    const url = buildApiUrl("course/courseApi/getMyCourse/", { lang: true });
    try {
      const { json } = await this.#client.getApiRequest(url, { signal });
      return readMyCourse(json.record("data")) ?? "none";
    } catch (error) {
      return lossOf(error);
    }
  }

  /** Whether the user takes part in this course. */
  async isMyCourse(id: number, signal?: AbortSignal): Promise<boolean> {
    const course = await this.readMyCourse(signal);
    return typeof course === "object" && course.id === id;
  }

  /** The sessions of the user's course, in their order. */
  async readClasses(
    mode: ClassMode,
    courseId: number,
    signal?: AbortSignal,
  ): Promise<readonly ClassSession[] | CourseLoss> {
    try {
      return await this.#readSessions(sessionLists[mode], courseId, readClassSession, signal);
    } catch (error) {
      if (error instanceof ApiError && error.statusCode !== 400) throw error;
      return lossOf(error);
    }
  }

  readLessons(courseId: number, signal?: AbortSignal): Promise<readonly Lesson[]> {
    return this.#readSessions("getOfflineSessions", courseId, readLesson, signal);
  }

  async readTopics(sessionId: number, signal?: AbortSignal): Promise<readonly CourseTopic[]> {
    const url = buildApiUrl("session/sessionIndexApi/getSessionIndexes/", { lang: true });
    const { json } = await this.#client.getApiRequest(url, { query: { session_id: sessionId }, signal });
    return readAnswerList(json, readTopic);
  }

  /** Registers the user as soon as what it costs is paid, or at once where that is nothing. */
  async addInvoice(courseId: number, choice?: CourseChoice): Promise<CoursePayment> {
    const { json: invoice } = await this.#client.postApiRequest(
      buildApiUrl("financial/factorApi/addCourseFactor/", { lang: true }),
      {
        course_id: courseId,
        cityName: choice?.city.name,
        city_id: choice?.city.cityId,
        hasBook: choice?.hasBook,
      },
    );
    const id = invoice.integer("id");
    const price = invoice.integer("price");
    if (id === undefined || price === undefined) throw new Error("The invoice has no number or no price");
    const { json } = await this.#client.postApiRequest(
      buildApiUrl("factor/factorApi/getPaymentUrl/", { lang: true }),
      { id, isMobile: true, userMobile: null, userEmail: null },
    );
    return { price, page: json.record("data").text("redirectUrl") };
  }

  async #readSessions<Session extends { readonly number: number }>(
    path: string,
    courseId: number,
    read: (json: JsonRecord) => Session | undefined,
    signal?: AbortSignal,
  ): Promise<readonly Session[]> {
    const url = buildApiUrl(`session/sessionApi/${path}/`, { lang: true });
    const { json } = await this.#client.getApiRequest(url, { query: { course_id: courseId }, signal });
    return readAnswerList(json, read).sort((one, other) => one.number - other.number);
  }
}

/** Throws the error again if it says nothing of the user's part in the course. */
function lossOf(error: unknown): CourseLoss {
  const loss = error instanceof ApiError ? lossesById[error.id ?? 0] : undefined;
  if (loss) return loss;
  throw error;
}
