import { notesSync } from "./sync/notes_sync";
import { remindersSync } from "./sync/reminders_sync";

export { syncNotesAndReminders } from "./sync/start_sync";

export const noteSyncHandlers = [notesSync, remindersSync];
