import { RequestHolder } from "../../../core/state/request_holder";
import { endCourseReminders } from "../course_loss";
import { type CourseLoss, CourseRepository } from "../course_repository";
import type { MyCourse } from "../records/course";

/** The user's course, or why he has none. */
export class MyCourseHolder extends RequestHolder<MyCourse | CourseLoss> {
  /** `checkAnswer` may throw for an answer that the screen can do nothing with. */
  constructor(checkAnswer: (answer: MyCourse | CourseLoss) => void = () => {}) {
    super(async (signal) => {
      const answer = await new CourseRepository().readMyCourse(signal);
      if (typeof answer === "string") await endCourseReminders();
      checkAnswer(answer);
      return answer;
    });
  }

  /** The user takes part no longer, and has been told why. */
  async end(): Promise<void> {
    this.emit({ status: "success", data: "none" });
    await endCourseReminders();
  }
}
