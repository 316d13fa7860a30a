import { text } from "../../../l10n/texts";
import { showDeleteDialog } from "../../../ui/feedback/show_delete_dialog";
import { deleteNote } from "../data/note_store";
import type { Note } from "../records/note";
import { syncNotesAndReminders } from "../sync/start_sync";

/** Asks first. */
export function confirmNoteDeletion({ id, title }: Pick<Note, "id" | "title">, onDeleted?: () => void): void {
  showDeleteDialog({
    title: text("delete_note"),
    name: title,
    message: text("delete_note_confirm"),
    async onConfirm(dialog) {
      await deleteNote(id);
      dialog.close();
      onDeleted?.();
      void syncNotesAndReminders();
    },
  });
}
