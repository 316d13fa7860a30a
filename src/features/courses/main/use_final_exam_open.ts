import { useDue } from "../../../ui/dates/use_due";
import type { CourseInfo } from "../records/session";
import { isFinalExamOpen } from "./is_final_exam_open";

/** Also for who waits for the exam with its page open. */
export function useFinalExamOpen(course: CourseInfo): boolean {
  useDue([course.examDate.getTime()]);
  return isFinalExamOpen(course);
}
