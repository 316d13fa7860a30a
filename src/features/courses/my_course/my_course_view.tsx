import { useEffect } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { Screen } from "../../../ui/screen/screen";
import { useHolderState } from "../../../ui/screen/use_holder";
import { CourseListScreen } from "../catalogue/course_list_screen";
import { showCourseLoss } from "../course_loss";
import type { CourseLoss } from "../course_repository";
import type { MyCourse } from "../records/course";
import type { MyCourseHolder } from "./my_course_holder";
import { MyCoursePage } from "./my_course_page";

/** The user's course, or the catalogue where he has none. */
export function MyCourseView({ holder }: { holder: MyCourseHolder }) {
  const state = useHolderState(holder);
  if (state.status !== "success") {
    return (
      <Screen actions={<HomeMenu />}>
        <LoadedView holder={holder}>{() => null}</LoadedView>
      </Screen>
    );
  }
  const { data } = state;
  if (typeof data === "string") return <Catalogue loss={data} />;
  const open = async ({ id, mode }: MyCourse) => {
    const isOver = await pushScreenRoute("CourseMainScreen", { id, mode });
    await (isOver ? holder.end() : holder.refresh());
  };
  return <MyCoursePage course={data} onOpen={() => open(data)} />;
}

function Catalogue({ loss }: { loss: CourseLoss }) {
  useEffect(() => showCourseLoss(loss), [loss]);
  return <CourseListScreen />;
}
