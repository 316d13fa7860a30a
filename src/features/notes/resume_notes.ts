import { listRingingNotes } from "./data/note_store";
import { scheduleWhatIsMissing } from "./data/notifications";
import { listReminders } from "./data/reminder_store";
import { leftFormsSaved } from "./left_forms";

/** Makes up at a start for what an earlier one has left undone. */
export async function resumeNotes(): Promise<void> {
  await leftFormsSaved();
  await scheduleWhatIsMissing(await listRingingNotes(), await listReminders());
}
