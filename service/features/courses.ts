import type { Context } from "hono";
import type { Account } from "../accounts";
import { Refusal } from "../refusal";
import { courses, type SampleCourse } from "../samples/courses";
import type { StandIn } from "../stand_in";
import { addFactor } from "./payments";
import { findNamed } from "./search";

const noCourse = 5873;
const needsBasicCourse = 6010;

/** Courses, and who has registered for which. A user has one course at a time. */
export function addCourseRoutes(service: StandIn): void {
  const registrations = new Map<Account, SampleCourse>();

  const findCourse = (id: unknown): SampleCourse => {
    const course = courses.find((one) => one.id === Number(id));
    if (!course) throw new Refusal(404, "این دوره پیدا نشد.");
    return course;
  };
  const writeCities = ({ id: courseId, cities }: SampleCourse) =>
    cities?.map(({ id, name, address }) => ({
      id: courseId * 100 + id,
      course_id: courseId,
      city_id: id,
      cityName: name,
      inPersonAddress: address,
      inPersonTime: "17:00",
    }));
  const writeSessions = (course: SampleCourse) =>
    course.sessions.map(({ title, topics }, place) => {
      const id = course.id * 100 + place;
      return {
        id,
        course_id: course.id,
        title,
        sessionIndexes: topics.map((topic, index) => ({
          id: id * 100 + index,
          session_id: id,
          weight: index + 1,
          ...topic,
        })),
      };
    });

  service.get("course/courseApi/getCourses", (context: Context) => {
    const types = context.req.queries("type");
    // A list knows only of courses in person and of others.
    const typeOf = ({ type }: SampleCourse) => (type === 0 ? 0 : 1);
    const ofTypes = courses.filter((course) => !types || types.includes(String(typeOf(course))));
    return findNamed(context, ofTypes).map((course) => {
      const { id, name, subTitle, level } = course;
      return { id, name, subTitle, level, type: typeOf(course) };
    });
  });
  service.get("course/courseApi/getCourse", (context) => {
    const course = findCourse(context.req.query("id"));
    const { teaser } = course;
    return {
      ...course,
      teaser: teaser && service.addressOf(context, `clips/${teaser}.mp4`),
      shareLink: `course/${course.id}`,
      cities: writeCities(course),
      sessions: writeSessions(course),
    };
  });
  service.get("course/courseApi/getMyCourse", (context) => {
    const course = registrations.get(service.requireAccount(context));
    if (!course) throw new Refusal(400, "در دوره‌ای ثبت‌نام نکرده‌اید.", noCourse);
    const { id, name, subTitle, type, sessions } = course;
    return { id, name, subTitle, type, TotalSessions: sessions.length, heldSessions: 0 };
  });

  service.post("financial/factorApi/addCourseFactor", async (context) => {
    const account = service.requireAccount(context);
    const { course_id, city_id, hasBook } = await context.req.json<Record<string, unknown>>();
    const course = findCourse(course_id);
    if (course.level === 2 && !registrations.has(account)) {
      throw new Refusal(400, "نخست یک دورهٔ مقدماتی را بگذرانید.", needsBasicCourse);
    }
    const city = writeCities(course)?.find((one) => one.city_id === city_id);
    if (course.type === 0 && !city) throw new Refusal(400, "شهر برگزاری را انتخاب کنید.");
    const price = course.cost + (hasBook ? (course.bookCost ?? 0) : 0);
    const id = addFactor({
      rials: price,
      project: 186,
      onPaid: () => registrations.set(account, course),
    });
    return context.json({ id, price, course_id, cityName: city?.cityName ?? null, city_id: city_id ?? null });
  });
}
