import { text } from "../../l10n/texts";
import { showToastMessage } from "../../ui/feedback/toast";
import { askForReminderPermissions } from "../../ui/settings/ask_for_reminder_permissions";

/** Without them, a reminder is not stored, and the user hears why. */
export async function askForPermissions(): Promise<boolean> {
  if (await askForReminderPermissions()) return true;
  showToastMessage(text("reminder_permission_not_allowed"));
  return false;
}
