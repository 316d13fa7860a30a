import { notificationTarget } from "../core/notifications/notification_target";
import { text } from "../l10n/first_texts";
import { type IntentExtras, postIntent } from "../platform/intents/intent_mailbox";
import type { NotificationContent } from "../platform/notifications/notification_content";
import { ConfirmDialog } from "../ui/feedback/confirm_dialog";
import { showAppDialog } from "../ui/feedback/show_dialog";
import { openTarget } from "../ui/screen/open_target";

const extraName = "inAppNotification";

/**
 * For a notification that the phone does not show: it is drawn over the page, in the window that the user looks at,
 * which need not be the one whose timer ran.
 */
export function postInAppNotification(content: NotificationContent): void {
  postIntent({ [extraName]: content }).catch(() => showInAppNotification(content));
}

export function openInAppNotification(extras: IntentExtras): void {
  // Only the app itself can post it.
  if (extraName in extras) showInAppNotification(extras[extraName] as NotificationContent);
}

function showInAppNotification({ title, body, payload }: NotificationContent): void {
  const target = notificationTarget(payload);
  const dialog = showAppDialog(
    () => (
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
    ),
    { outlivesScreen: true },
  );
}
