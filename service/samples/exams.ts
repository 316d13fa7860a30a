import { sessionId } from "../enrolments";
import { courses, type SampleCourse } from "./courses";
import { ask, askForDays, askForLength, askForMonth, askForShapes, type SampleQuestion } from "./questions";

export interface SampleExam {
  readonly id: number;
  readonly course: SampleCourse;
  /** The place of the session that it is about; the final exam has none. */
  readonly session?: number;
  readonly minutes: number;
  readonly questions: readonly SampleQuestion[];
  /** What every user has done before he first sees it: begun and left it an hour ago, or failed it twice. */
  readonly past?: "left" | "failed twice";
}

/** In which lesson of the course a topic stands. */
const askForLessons = ({ sessions }: SampleCourse): SampleQuestion[] =>
  sessions.flatMap(({ title, topics }, session) =>
    topics.map((topic, place) => {
      const others = sessions.toSpliced(session, 1).map((other) => other.title);
      return ask(`«${topic.title}» در کدام درس این دوره آمده است؟`, session + place, title, others);
    }),
  );

/** By the courses' names. */
const finalQuestions: Readonly<Record<string, readonly SampleQuestion[]>> = {
  تقویم‌ها: [...askForDays([0, 3, 5, 6, 9]), ...askForMonth([1, 4, 6, 8, 10])],
  "سوره‌ها در یک نگاه": askForLength([1, 2, 18, 36, 55, 56, 67, 78, 97, 112]),
  "نقش‌های هندسی": askForShapes([5, 6, 8, 10, 12]),
};

/** The exams of all courses: one after each lesson to be read at any time, and one at the end. */
export const sampleExams: readonly SampleExam[] = courses.flatMap((course) => {
  const { id, name, type, sessions } = course;
  const lessons = askForLessons(course);
  const ofSession = (_: unknown, session: number): SampleExam => ({
    id: sessionId(course, session),
    course,
    session,
    minutes: 10,
    questions: [0, 1, 2, 3].map((place) => lessons[(session * 2 + place) % lessons.length]!),
    past: name === "مسجدهای ایران" && session === 1 ? "left" : undefined,
  });
  const final: SampleExam = {
    id,
    course,
    minutes: 45,
    questions: finalQuestions[name] ?? lessons.slice(0, 10),
    past: type === 2 ? "failed twice" : undefined,
  };
  return type === 1 ? [...sessions.map(ofSession), final] : [final];
});
