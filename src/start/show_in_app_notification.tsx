import { notificationTarget } from "../core/notifications/notification_target";
import { text } from "../l10n/texts";
import type { NotificationContent } from "../platform/notifications/notification_content";
import { ConfirmDialog } from "../ui/feedback/confirm_dialog";
import { showAppDialog } from "../ui/feedback/show_dialog";
import { openTarget } from "../ui/screen/open_target";

/** Draws a notification over the page where the phone shows none of its own. */
export function showInAppNotification({ title, body, payload }: NotificationContent): void {
  const target = notificationTarget(payload);
  const dialog = showAppDialog(() => (
    <ConfirmDialog
      title={title}
      icon="notification"
      singleButton={!target}
      confirmLabel={target ? text("open") : text("close")}
      cancelLabel={text("close")}
      onConfirm={() => {
        dialog.close();
        if (target) openTarget(target);
      }}
    >
      {body}
    </ConfirmDialog>
  ));
}
