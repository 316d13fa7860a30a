import { listRingingNotes } from "./note_store";
import { noteNotifications, rescheduleNote } from "./notifications";

export const areNotesRinging = (): boolean => noteNotifications().settings.enabled;

/** Off, the notes are silent; on again, those whose time lies ahead ring. */
export async function switchNotes(on: boolean): Promise<void> {
  await noteNotifications().setEnabled(on);
  if (on) for (const note of await listRingingNotes()) await rescheduleNote(note);
}
