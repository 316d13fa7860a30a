import type { TextKey } from "../../../l10n/texts";
import { text } from "../../../l10n/texts";
import type { IconName } from "../../../ui/controls/icon";
import { ConfirmDialog } from "../../../ui/feedback/confirm_dialog";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { useBackGuard, useRoute } from "../../../ui/screen/route_context";
import type { ExamRefusal } from "./exam_repository";

interface NoticeLook {
  readonly icon: IconName;
  readonly iconSize?: number;
  readonly title: TextKey;
  readonly body: TextKey;
  readonly button: TextKey;
}

const looks: Readonly<Record<ExamRefusal, NoticeLook>> = {
  timeUp: { icon: "timer_6", iconSize: 120, title: "end_of_time", body: "exam_is_end", button: "exit_test" },
  closed: {
    icon: "cross_circle",
    title: "end_of_deadline",
    body: "end_participate_course_exam",
    button: "close",
  },
  removed: {
    icon: "delete_file",
    title: "reject_from_course",
    body: "reject_from_course_2",
    button: "understood",
  },
};

/** Tells why the exam can't go on. Only its button closes it. */
export function showExamNotice(reason: ExamRefusal, onClosed?: () => void): void {
  showAppDialog(() => <ExamNotice {...looks[reason]} onClosed={onClosed} />, { dismissible: false });
}

function ExamNotice({ title, body, button, onClosed, ...look }: NoticeLook & { onClosed?: () => void }) {
  const dialog = useRoute();
  useBackGuard(true, () => {});
  const close = () => {
    dialog.close();
    onClosed?.();
  };
  return (
    <ConfirmDialog
      {...look}
      scheme="red"
      title={text(title)}
      singleButton
      confirmLabel={text(button)}
      onConfirm={close}
    >
      {text(body)}
    </ConfirmDialog>
  );
}
