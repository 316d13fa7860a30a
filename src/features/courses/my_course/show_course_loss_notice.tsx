import { text } from "../../../l10n/texts";
import { ConfirmDialog } from "../../../ui/feedback/confirm_dialog";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import type { CourseLoss } from "../course_repository";

const looks = {
  ended: { icon: "check_outline", scheme: "green", title: "course_end_title", body: "course_is_end" },
  removed: {
    icon: "delete_file",
    scheme: "red",
    title: "reject_from_course",
    body: "reject_from_course_des",
  },
} as const;

/** Tells why the user no longer has a course. */
export function showCourseLossNotice(loss: Exclude<CourseLoss, "none">): void {
  const { icon, scheme, title, body } = looks[loss];
  const dialog = showAppDialog(
    () => (
      <ConfirmDialog
        icon={icon}
        scheme={scheme}
        title={text(title)}
        singleButton
        confirmLabel={text("understood")}
        onConfirm={() => dialog.close()}
      >
        {text(body)}
      </ConfirmDialog>
    ),
    { dismissible: false },
  );
}
