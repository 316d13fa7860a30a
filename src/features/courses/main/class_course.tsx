import { useEffect } from "react";
import { returnToFirstScreen } from "../../../core/navigation/navigation";
import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { ConfirmDialog } from "../../../ui/feedback/confirm_dialog";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { useRoute } from "../../../ui/screen/route_context";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { showCourseLoss } from "../course_loss";
import { type ClassMode, CourseRepository } from "../course_repository";
import type { ExamResult } from "../exams/exam";
import type { ClassSession } from "../records/session";
import { CourseReminderHolder } from "../reminders/course_reminders";
import { ReminderButton } from "../settings/reminder_button";
import { CoursePlaceholder } from "./course_placeholder";
import { InPersonCourse } from "./in_person_course";
import { OnlineCourse } from "./online_course";

/** A course whose sessions are held at set times. */
export function ClassCourse({ id, mode }: { id: number; mode: ClassMode }) {
  const route = useRoute<true>();
  const holder = useHolder(
    () => new RequestHolder((signal) => new CourseRepository().readClasses(mode, id, signal)),
  );
  const state = useHolderState(holder);
  const data = state.status === "success" ? state.data : undefined;
  const loss = typeof data === "string" ? data : undefined;
  const sessions = typeof data === "object" ? data : undefined;
  useEffect(() => {
    if (!loss) return;
    route.close(true);
    showCourseLoss(loss, loss === "removed" ? returnToFirstScreen : undefined);
  }, [loss, route]);
  useEffect(() => {
    if (sessions) void new CourseReminderHolder(sessions).update();
  }, [sessions]);

  const leave = () => route.close(true);
  const followExam = ({ consequence }: ExamResult) => {
    if (consequence === "ended") return showCourseLoss("ended", leave);
    if (consequence === "removed") return askToLeave(leave);
    return holder.refresh();
  };
  const draw = (sessions: readonly ClassSession[]) => {
    const [first] = sessions;
    if (!first) return <EmptyView message={text("course_no_sessions")} />;
    const props = { sessions, course: first.course, onExamTaken: followExam };
    return mode === "online" ? <OnlineCourse {...props} /> : <InPersonCourse {...props} />;
  };
  return (
    <Screen
      actions={
        <>
          {sessions && <ReminderButton sessions={sessions} />}
          <HomeMenu />
        </>
      }
    >
      <LoadedView holder={holder} placeholder={<CoursePlaceholder />}>
        {(loaded) => typeof loaded === "object" && draw(loaded)}
      </LoadedView>
    </Screen>
  );
}

/** The user has failed the final exam too often. He may still look at the sessions. */
function askToLeave(leave: () => void): void {
  const dialog = showAppDialog(() => (
    <ConfirmDialog
      onConfirm={() => {
        dialog.close();
        leave();
      }}
    >
      {text("reject_from_course_2")}
    </ConfirmDialog>
  ));
}
