import { useEffect } from "react";
import { NotificationManager } from "../../../core/notifications/notification_manager";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { RequestHolder } from "../../../core/state/request_holder";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { CourseListScreen } from "../catalogue/course_list_screen";
import { type CourseLoss, CourseRepository } from "../course_repository";
import { MyCoursePage } from "./my_course_page";
import { showCourseLossNotice } from "./show_course_loss_notice";

/** Leads to the user's course, or to the catalogue where he has none. */
export function MyCourseEntryScreen() {
  const holder = useHolder(() => new RequestHolder(loadCourse));
  const state = useHolderState(holder);
  if (state.status !== "success") {
    return (
      <Screen actions={<HomeMenu />}>
        <LoadedView holder={holder}>{() => null}</LoadedView>
      </Screen>
    );
  }
  const { data } = state;
  return typeof data === "string" ? <Catalogue loss={data} /> : <MyCoursePage course={data} />;
}

async function loadCourse(signal: AbortSignal) {
  const course = await new CourseRepository().readMyCourse(signal);
  if (typeof course === "string") {
    // There is no session left to be reminded of.
    await serviceRegistry.get(NotificationManager).findNotificationProvider("course").setEnabled(false);
  }
  return course;
}

function Catalogue({ loss }: { loss: CourseLoss }) {
  useEffect(() => {
    if (loss !== "none") showCourseLossNotice(loss);
  }, [loss]);
  return <CourseListScreen />;
}
