import { listRingingNotes } from "./data/note_store";
import { putNotificationsRight } from "./data/notifications";
import { listReminders } from "./data/reminder_store";
import { leftFormsSaved } from "./left_forms";

/** Makes up at a start for what an earlier one has left undone. */
export async function resumeNotes(): Promise<void> {
  await leftFormsSaved();
  await putNotificationsRight(listRingingNotes, listReminders);
}
