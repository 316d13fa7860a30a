import { openServicePage } from "../../../core/links/open_address";
import { text } from "../../../l10n/texts";
import { ConfirmDialog } from "../../../ui/feedback/confirm_dialog";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { showToastMessage } from "../../../ui/feedback/toast";
import type { CourseInfo } from "../records/session";

/** Opens the place of the online classes, outside of the app. */
export function openClass({ classLink = "" }: CourseInfo): void {
  if (!openServicePage(classLink)) showToastMessage(text("invalid_course_session_link"), 3000);
}

/** Tells what an online class is, and leads into it. */
export function showClassInfo(course: CourseInfo): void {
  const dialog = showAppDialog(() => (
    <ConfirmDialog
      icon="video_conference"
      title={text("enter_basic_course")}
      titleSize={15}
      headerGap={15}
      singleButton
      confirmLabel={text("enter_class")}
      onConfirm={() => {
        dialog.close();
        openClass(course);
      }}
    >
      {text("course_online_session_info")}
    </ConfirmDialog>
  ));
}
