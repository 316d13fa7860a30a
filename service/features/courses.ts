import type { Context } from "hono";
import { type Enrolment, sessionId } from "../enrolments";
import { Refusal } from "../refusal";
import { contents } from "../samples/contents";
import { courses, passScore, type SampleCity, type SampleCourse } from "../samples/courses";
import type { StandIn } from "../stand_in";
import { writeMoment } from "../write_moment";
import { addFactor } from "./payments";
import { findNamed } from "./search";

const needsBasicCourse = 6010;
const minute = 60_000;
const day = 24 * 60 * minute;
const classLength = 90 * minute;

/** Courses with their sessions. What a user sees of his own counts from his registration. */
export function addCourseRoutes(service: StandIn): void {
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
    const { id, name, subTitle, description, type, level, cost, bookCost, teaser } = course;
    return {
      ...{ id, name, subTitle, description, type, level, cost, bookCost },
      teaser: teaser && service.addressOf(context, `clips/${teaser}.mp4`),
      shareLink: `course/${id}`,
      cities: course.cities?.map((city) => writeCity(course, city)),
      sessions: course.sessions.map(({ title }, place) => ({
        id: sessionId(course, place),
        course_id: id,
        title,
        sessionIndexes: writeTopics(course, place),
      })),
    };
  });
  service.get("course/courseApi/getMyCourse", (context) => {
    const enrolment = service.enrolments.require(service.requireAccount(context));
    const { id, name, subTitle, type, sessions } = enrolment.course;
    const starts = sessions.map((_, place) => startOf(enrolment, place));
    const next = starts.find((start) => start > Date.now());
    return {
      ...{ id, name, subTitle, type, TotalSessions: sessions.length },
      heldSessions: type === 1 ? enrolment.passed.size : starts.filter(isOver).length,
      nextSessionDateObj: type !== 1 && next ? writeMoment(next) : null,
    };
  });

  service.get("session/sessionIndexApi/getSessionIndexes", (context) => {
    service.requireAccount(context);
    const id = Number(context.req.query("session_id"));
    const course = findCourse(Math.floor(id / 100));
    if (!course.sessions[id % 100]) throw new Refusal(404, "این جلسه پیدا نشد.");
    return writeTopics(course, id % 100);
  });
  /** The sessions of the user's course, with what all kinds have in common. */
  const writeSessions = (
    context: Context,
    write: (enrolment: Enrolment, place: number) => object,
  ): object[] => {
    const enrolment = service.enrolments.require(
      service.requireAccount(context),
      context.req.query("course_id"),
    );
    const { course } = enrolment;
    const courseInfo = { ...describeCourse(enrolment), skyRoomAddress: null as string | null };
    if (course.type === 2) courseInfo.skyRoomAddress = service.addressOf(context, `classes/${course.id}`);
    return course.sessions.map(({ title }, place) => ({
      ...{ id: sessionId(course, place), course_id: course.id, title, weight: place + 1, courseInfo },
      teacher: { id: course.id, name: course.teacher, avatar: null, phoneNumber: null },
      ...write(enrolment, place),
    }));
  };
  const writeHeld = (enrolment: Enrolment, place: number) => {
    const start = startOf(enrolment, place);
    // Of every two classes one is missed.
    const participated = isOver(start) && place % 2 === 0;
    return { startDate: new Date(start).toISOString(), isHeld: isOver(start), participated };
  };
  service.get("session/sessionApi/getInPersonSessions", (context) => writeSessions(context, writeHeld));
  service.get("session/sessionApi/getOnlineSessions", (context) => writeSessions(context, writeHeld));
  service.get("session/sessionApi/getOfflineSessions", (context) =>
    writeSessions(context, ({ course, since, passed }, place) => ({
      exam_id: sessionId(course, place),
      content_id: findLesson(course.sessions[place]!.title),
      isPassed: passed.has(place),
      examDate: new Date(since).toISOString(),
    })),
  );
  service.get("stand-in/classes/:id", (context) =>
    context.html(writeClassPage(findCourse(context.req.param("id")))),
  );

  service.post("financial/factorApi/addCourseFactor", async (context) => {
    const account = service.requireAccount(context);
    const { course_id, city_id, hasBook } = await context.req.json<Record<string, unknown>>();
    const course = findCourse(course_id);
    if (course.level === 2 && !service.enrolments.find(account)) {
      throw new Refusal(400, "نخست یک دورهٔ مقدماتی را بگذرانید.", needsBasicCourse);
    }
    const city = course.cities?.find((one) => one.id === city_id);
    if (course.type === 0 && !city) throw new Refusal(400, "شهر برگزاری را انتخاب کنید.");
    const price = course.cost + (hasBook ? (course.bookCost ?? 0) : 0);
    const id = addFactor({
      rials: price,
      project: 186,
      onPaid: () => service.enrolments.add(account, course, city),
    });
    return context.json({ id, price, course_id, cityName: city?.name ?? null, city_id: city_id ?? null });
  });
}

function findCourse(id: unknown): SampleCourse {
  const course = courses.find((one) => one.id === Number(id));
  if (!course) throw new Refusal(404, "این دوره پیدا نشد.");
  return course;
}

/** Where the course is held, and at which hour for whoever registered then. */
const writeCity = (course: SampleCourse, city: SampleCity, since = Date.now()) => ({
  id: course.id * 100 + city.id,
  course_id: course.id,
  city_id: city.id,
  cityName: city.name,
  inPersonAddress: city.address,
  inPersonTime: writeMoment(startOf({ course, since }, 0)).jalali_time.slice(0, 5),
  inPersonLat: city.latitude,
  inPersonLong: city.longitude,
});

const writeTopics = (course: SampleCourse, place: number) => {
  const session_id = sessionId(course, place);
  return course.sessions[place]!.topics.map((topic, index) => ({
    id: session_id * 100 + index,
    session_id,
    weight: index + 1,
    ...topic,
  }));
};

/** One session a week, the next of them 40 minutes after the registration. */
const startOf = (
  { since, course: { held = 0 } }: Pick<Enrolment, "course" | "since">,
  place: number,
): number => since + 40 * minute + (place - held) * 7 * day;

const isOver = (start: number): boolean => start + classLength < Date.now();

const classTime = new Intl.DateTimeFormat("fa", {
  timeZone: "Asia/Tehran",
  weekday: "long",
  hour: "numeric",
  minute: "2-digit",
});

function describeCourse(enrolment: Enrolment) {
  const { course, city, since } = enrolment;
  const { id, name, type, daysToExam } = course;
  return {
    ...{ id, name, type, exam_id: id, examPassScore: passScore },
    examDate: new Date(since + daysToExam * day).toISOString(),
    onlineSessionShedule: type === 2 ? `هر هفته یک کلاس:\n${classTime.format(startOf(enrolment, 0))}` : null,
    cities: city && [writeCity(course, city, since)],
  };
}

/** The content to study: the one with a sound, where there are two. */
function findLesson(title: string): number {
  const lessons = contents.filter((content) => content.title.startsWith(title));
  const lesson = lessons.find(({ type }) => type === 3) ?? lessons[0];
  if (!lesson) throw new Error(`There is no content "${title}"`);
  return lesson.id;
}

const writeClassPage = ({ name, teacher }: SampleCourse): string => `<!doctype html>
<html lang="fa" dir="rtl">
<meta name="viewport" content="width=device-width">
<title>کلاس آزمایشی</title>
<style>body { font: 16px/2 sans-serif; margin: 40px 24px }</style>
<h1>${name}</h1>
<p>اینجا کلاس آنلاین ${teacher} برگزار می‌شد. این صفحه فقط برای آزمایش است.</p>
</html>`;
