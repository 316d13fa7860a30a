import type { CourseMode } from "../records/course";
import { ClassCourse } from "./class_course";
import { LessonCourse } from "./lesson_course";

export interface CourseMainArguments {
  readonly id: number;
  readonly mode: CourseMode;
}

/**
 * The course that the user takes part in: its sessions and its final exam. It closes with true when he no longer does
 * and has been told so.
 */
export const CourseMainScreen = ({ args: { id, mode } }: { args: CourseMainArguments }) =>
  mode === "offline" ? <LessonCourse id={id} /> : <ClassCourse id={id} mode={mode} />;
