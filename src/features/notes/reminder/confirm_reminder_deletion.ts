import { text } from "../../../l10n/texts";
import { showDeleteDialog } from "../../../ui/feedback/show_delete_dialog";
import { deleteReminder } from "../data/reminder_store";
import type { Reminder } from "../records/reminder";
import { syncNotesAndReminders } from "../sync/start_sync";

/** Asks first. Whoever sees a repeated reminder among those of a day may want to strike off that day's alone. */
export function confirmReminderDeletion(
  { id, title, rule }: Pick<Reminder, "id" | "title" | "rule">,
  onDeleted?: () => void,
): void {
  showDeleteDialog({
    title: text("delete_reminder"),
    name: title,
    message: `${rule ? `${text("delete_repetitions")} ` : ""}${text("delete_reminder_confirm")}`,
    async onConfirm(dialog) {
      await deleteReminder(id);
      dialog.close();
      onDeleted?.();
      void syncNotesAndReminders();
    },
  });
}
