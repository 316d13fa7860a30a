import { RequestHolder } from "../../../core/state/request_holder";
import { CourseRepository } from "../course_repository";
import type { Lesson } from "../records/session";

/** The lessons of a course. */
export class LessonList extends RequestHolder<readonly Lesson[]> {
  constructor(courseId: number) {
    super((signal) => new CourseRepository().readLessons(courseId, signal));
  }

  /** The user has passed a lesson's exam, which opens the next one. */
  markPassed(id: number): void {
    this.change((lessons) =>
      lessons.map((lesson) => (lesson.id === id ? { ...lesson, isPassed: true } : lesson)),
    );
  }
}
