import { notesSync } from "./sync/notes_sync";
import { remindersSync } from "./sync/reminders_sync";

export { leftFormsSaved } from "./left_forms";
export { resumeNotes } from "./resume_notes";
export { syncNotesAndReminders } from "./sync/start_sync";

export const noteSyncHandlers = [notesSync, remindersSync];
