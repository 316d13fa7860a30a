import { ExplainedError } from "../../../core/api/api_error";
import { text } from "../../../l10n/texts";
import { useHolder } from "../../../ui/screen/use_holder";
import type { CourseLoss } from "../course_repository";
import type { MyCourse } from "../records/course";
import { MyCourseHolder } from "./my_course_holder";
import { MyCourseView } from "./my_course_view";

/** The course that the user has just registered for. The service may not know it yet, so that it can be asked again. */
export const MyCourseScreen = () => (
  <MyCourseView holder={useHolder(() => new MyCourseHolder(expectCourse))} />
);

function expectCourse(answer: MyCourse | CourseLoss): void {
  if (answer === "none") throw new ExplainedError(text("no_course"));
}
