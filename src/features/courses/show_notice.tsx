import { type TextKey, text } from "../../l10n/texts";
import type { IconName } from "../../ui/controls/icon";
import { ConfirmDialog } from "../../ui/feedback/confirm_dialog";
import { showAppDialog } from "../../ui/feedback/show_dialog";
import { useBackGuard, useRoute } from "../../ui/screen/route_context";

export interface Notice {
  readonly icon: IconName;
  readonly iconSize?: number;
  readonly title: TextKey;
  readonly body: TextKey;
  readonly scheme: "green" | "red";
  readonly button?: TextKey;
}

interface NoticeOptions {
  /** Leaves the button as the only way on. */
  isSticky?: boolean;
  /** Runs when the button has closed the notice. */
  onUnderstood?: () => void;
}

/** Tells what has come of the user's part in a course. */
export function showNotice(notice: Notice, options: NoticeOptions = {}): void {
  // The end of an exam also closes what the user has opened over its questions.
  showAppDialog(() => <NoticeDialog notice={notice} {...options} />, {
    dismissible: !options.isSticky,
    outlivesScreen: options.isSticky,
  });
}

function NoticeDialog({ notice, isSticky = false, onUnderstood }: NoticeOptions & { notice: Notice }) {
  const { title, body, button = "understood", ...look } = notice;
  const dialog = useRoute();
  useBackGuard(isSticky, () => {});
  return (
    <ConfirmDialog
      {...look}
      title={text(title)}
      headerGap={15}
      singleButton
      confirmLabel={text(button)}
      onConfirm={() => {
        dialog.close();
        onUnderstood?.();
      }}
    >
      {text(body)}
    </ConfirmDialog>
  );
}
