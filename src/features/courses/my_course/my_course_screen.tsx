import { ExplainedError } from "../../../core/api/api_error";
import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { CourseRepository } from "../course_repository";
import type { MyCourse } from "../records/course";
import { MyCoursePage } from "./my_course_page";

/** The user's course, asked for anew: it may have been paid only just now. */
export function MyCourseScreen() {
  const holder = useHolder(() => new RequestHolder(loadCourse));
  const state = useHolderState(holder);
  if (state.status === "success") return <MyCoursePage course={state.data} />;
  return (
    <Screen actions={<HomeMenu />}>
      <LoadedView holder={holder}>{() => null}</LoadedView>
    </Screen>
  );
}

async function loadCourse(signal: AbortSignal): Promise<MyCourse> {
  const course = await new CourseRepository().readMyCourse(signal);
  if (typeof course === "string") throw new ExplainedError(text("no_course"));
  return course;
}
