import { ApiClient } from "../../core/api/api_client";
import { ApiError } from "../../core/api/api_error";
import { buildApiUriWithLang } from "../../core/api/api_url";
import { serviceRegistry } from "../../core/registry/service_registry";
import {
  type CourseCity,
  type CourseDetails,
  type CourseSummary,
  type MyCourse,
  readCourseDetails,
  readCourseSummary,
  readMyCourse,
} from "./records/course";

/** The lists of the catalogue, as the service counts them. */
const courseLists = { inPerson: 0, nonAttendance: 1 } as const;
export type CourseListKind = keyof typeof courseLists;

/** Why the user has no course: it is over, he has missed too many sessions, or he has not registered for one. */
export type CourseLoss = "ended" | "removed" | "none";

const lossesById: Readonly<Record<number, CourseLoss>> = { 6159: "ended", 6158: "removed", 5873: "none" };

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
    const url = buildApiUriWithLang("v1/course/courseApi/getCourses/");
    const { json } = await this.#client.getApiRequest(url, { query: { type: courseLists[kind] }, signal });
    if (!json.list("data")) throw new Error("The answer has no courses");
    return json.records("data", readCourseSummary);
  }

  async readCourse(id: number, signal?: AbortSignal): Promise<CourseDetails> {
    const url = buildApiUriWithLang("v1/course/courseApi/getCourse/");
    const { json } = await this.#client.getApiRequest(url, { query: { id }, signal });
    const course = readCourseDetails(json.record("data"));
    if (!course) throw new Error("The answer has no course");
    return course;
  }

  async readMyCourse(signal?: AbortSignal): Promise<MyCourse | CourseLoss> {
    const url = buildApiUriWithLang("v1/course/courseApi/getMyCourse/");
    try {
      const { json } = await this.#client.getApiRequest(url, { signal });
      return readMyCourse(json.record("data")) ?? "none";
    } catch (error) {
      const loss = error instanceof ApiError && lossesById[error.id ?? 0];
      if (loss) return loss;
      throw error;
    }
  }

  /** Registers the user as soon as what it costs is paid, or at once where that is nothing. */
  async addInvoice(courseId: number, choice?: CourseChoice): Promise<CoursePayment> {
    const { json: invoice } = await this.#client.postApiRequest(
      buildApiUriWithLang("v1/financial/factorApi/addCourseFactor/"),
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
      buildApiUriWithLang("v1/factor/factorApi/getPaymentUrl/"),
      { id, isMobile: true, userMobile: null, userEmail: null },
    );
    return { price, page: json.record("data").text("redirectUrl") };
  }
}
