import { notesSync } from "./sync/notes_sync";
import { remindersSync } from "./sync/reminders_sync";

export const noteSyncHandlers = [notesSync, remindersSync];
