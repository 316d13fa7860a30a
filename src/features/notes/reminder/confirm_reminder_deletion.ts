import { text } from "../../../l10n/texts";
import { showDeleteDialog } from "../../../ui/feedback/show_delete_dialog";
import { deleteReminder } from "../data/reminder_store";
import type { Reminder } from "../records/reminder";
import { syncNotesAndReminders } from "../sync/start_sync";

/** Asks first. */
export function confirmReminderDeletion(
  { id, title }: Pick<Reminder, "id" | "title">,
  onDeleted?: () => void,
): void {
  showDeleteDialog({
    title: text("delete_reminder"),
    name: title,
    message: text("delete_reminder_confirm"),
    async onConfirm(dialog) {
      await deleteReminder(id);
      dialog.close();
      onDeleted?.();
      void syncNotesAndReminders();
    },
  });
}
