import type { Account } from "./accounts";
import { Refusal } from "./refusal";
import type { SampleCity, SampleCourse } from "./samples/courses";

/** A user's part in a course. */
export interface Enrolment {
  readonly course: SampleCourse;
  /** Where he attends a course in person. */
  readonly city?: SampleCity;
  /** When he registered. The days of the course count from then, so that some are always still to come. */
  readonly since: number;
  /** The places of those sessions whose exams he has passed. */
  readonly passed: Set<number>;
  /** Why he takes part no longer: he has come to the end, or has failed too often. */
  end?: "finished" | "removed";
}

/** Who takes part in which course, and how far he has got. A user has one course at a time. */
export class Enrolments {
  readonly #all: { readonly account: Account; readonly enrolment: Enrolment }[] = [];

  add(account: Account, course: SampleCourse, city?: SampleCity): void {
    this.#all.push({ account, enrolment: { course, city, since: Date.now(), passed: new Set() } });
  }

  /** The user's last course, which may be over. */
  find(account: Account): Enrolment | undefined {
    return this.#all.findLast((one) => one.account === account)?.enrolment;
  }

  /** The course that the user takes part in, which is this one where an id is given. */
  require(account: Account, courseId?: string): Enrolment {
    const enrolment = this.find(account);
    if (
      !enrolment ||
      enrolment.end === "removed" ||
      (courseId !== undefined && enrolment.course.id !== Number(courseId))
    ) {
      throw new Refusal(400, "در دوره‌ای ثبت‌نام نکرده‌اید.", 5873);
    }
    if (enrolment.end === "finished") throw new Refusal(400, "این دوره به پایان رسیده است.", 6159);
    return enrolment;
  }
}

/** Sessions and exams are numbered through: a session's exam has its number, the final exam that of the course. */
export const sessionId = (course: SampleCourse, place: number): number => course.id * 100 + place;
