import type { JsonRecord } from "../../../core/api/json_record";
import { parseIsoDateTime } from "../../../dates/parse_iso_date_time";
import { type CourseCity, readCity } from "./course";

interface Teacher {
  readonly id: number;
  readonly name: string;
  /** The address of a picture. */
  readonly avatar?: string;
}

/** What every session tells of its course. */
export interface CourseInfo {
  readonly id: number;
  readonly name: string;
  /** The final exam, from when on it can be taken, and the least score that passes it. */
  readonly examId: number;
  readonly examDate: Date;
  readonly passScore: number;
  /** The address of the online classes. */
  readonly classLink?: string;
  /** When these are held, in words. */
  readonly classTimes?: string;
  /** Where the user attends a course in person. */
  readonly city?: CourseCity;
}

interface Session {
  readonly id: number;
  /** Its place in the course, from 1 on. */
  readonly number: number;
  readonly title: string;
  readonly teacher?: Teacher;
  readonly course: CourseInfo;
}

/** A session at a set time, in person or online. */
export interface ClassSession extends Session {
  readonly start: Date;
  readonly isHeld: boolean;
  /** Whether the user was there. */
  readonly participated: boolean;
}

/** A session to study at any time, which ends with an exam. */
export interface Lesson extends Session {
  readonly examId: number;
  /** The content that is studied. */
  readonly contentId: number;
  readonly isPassed: boolean;
}

export function readClassSession(json: JsonRecord): ClassSession | undefined {
  const session = readSession(json);
  const start = parseIsoDateTime(json.text("startDate") ?? "");
  if (!session || !start) return undefined;
  return {
    ...session,
    start,
    isHeld: json.flag("isHeld") ?? false,
    participated: json.flag("participated") ?? false,
  };
}

export function readLesson(json: JsonRecord): Lesson | undefined {
  const session = readSession(json);
  const examId = json.integer("exam_id");
  const contentId = json.integer("content_id");
  if (!session || examId === undefined || contentId === undefined) return undefined;
  return { ...session, examId, contentId, isPassed: json.flag("isPassed") ?? false };
}

/** A lesson can be studied once all before it are passed. */
export const isUnlocked = (lessons: readonly Lesson[], place: number): boolean =>
  lessons.slice(0, place).every(({ isPassed }) => isPassed);

function readSession(json: JsonRecord): Session | undefined {
  const id = json.integer("id");
  const number = json.integer("weight");
  const title = json.text("title");
  const course = readCourseInfo(json.record("courseInfo"));
  if (id === undefined || number === undefined || title === undefined || !course) return undefined;
  return { id, number, title, course, teacher: readTeacher(json.record("teacher")) };
}

function readCourseInfo(json: JsonRecord): CourseInfo | undefined {
  const id = json.integer("id");
  const name = json.text("name");
  const examId = json.integer("exam_id");
  const examDate = parseIsoDateTime(json.text("examDate") ?? "");
  const passScore = json.integer("examPassScore");
  if (
    id === undefined ||
    name === undefined ||
    examId === undefined ||
    !examDate ||
    passScore === undefined
  ) {
    return undefined;
  }
  return {
    ...{ id, name, examId, examDate, passScore },
    classLink: json.address("skyRoomAddress"),
    classTimes: json.filledText("onlineSessionShedule")?.trim(),
    city: json.records("cities", readCity)[0],
  };
}

function readTeacher(json: JsonRecord): Teacher | undefined {
  const id = json.integer("id");
  const name = json.text("name");
  return id === undefined || name === undefined ? undefined : { id, name, avatar: json.address("avatar") };
}
