import { readServerTime, writeLocalTime } from "../../../core/sync/server_time";
import { syncHandlerNames } from "../../../core/sync/sync_handler_names";
import { findNote } from "../data/note_store";
import { cancelNotifications, rescheduleNote } from "../data/notifications";
import { makeSyncHandler } from "./make_sync_handler";

export const notesSync = makeSyncHandler({
  table: "notes",
  feature: "note",
  name: syncHandlerNames.notes,
  path: "note/noteApi/syncNotes/",
  requestKeys: { created: "createdNotes", edited: "editedNotes", deleted: "deletedNotes" },
  createdKey: "mobileCreatedNotes",
  write: (row, isNew) => ({
    title: row.title,
    text: row.description,
    reminderDate: writeLocalTime(row.reminderTime),
    ...(isNew ? { createdAt: writeLocalTime(row.createdAt) } : { modifiedAt: writeLocalTime(row.updatedAt) }),
  }),
  read: (item) => ({ title: item.text("title") ?? "", description: item.text("text") ?? "" }),
  readNew: (item) => ({ reminderTime: readServerTime(item, "reminderDateObj") }),
  alike: ["title", "description"],
  async reschedule(id) {
    const note = await findNote(id);
    await (note ? rescheduleNote(note) : cancelNotifications("note", id));
  },
});
