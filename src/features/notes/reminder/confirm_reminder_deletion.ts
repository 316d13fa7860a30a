import { text } from "../../../l10n/texts";
import { showDeleteDialog } from "../../../ui/feedback/show_delete_dialog";
import { deleteReminder } from "../data/reminder_store";
import { syncNotesAndReminders } from "../sync/start_sync";

/** Asks first. */
export function confirmReminderDeletion(id: number, onDeleted?: () => void): void {
  showDeleteDialog({
    title: text("delete_reminder"),
    message: text("delete_reminder_confirm"),
    async onConfirm(dialog) {
      await deleteReminder(id);
      dialog.close();
      onDeleted?.();
      void syncNotesAndReminders();
    },
  });
}
