import { readServerTime, writeLocalTime } from "../../../core/sync/server_time";
import { syncHandlerNames } from "../../../core/sync/sync_handler_names";
import { keepSentTexts, noteText, noteTexts } from "../data/known_texts";
import { listNotesInWriting } from "../data/note_drafts";
import { findNote } from "../data/note_store";
import { cancelNotifications, rescheduleNote } from "../data/notifications";
import { readTime, writeTime } from "../data/set_time";
import { makeSyncHandler } from "./make_sync_handler";

const texts = Object.entries(noteTexts);

export const notesSync = makeSyncHandler({
  table: "notes",
  feature: "note",
  name: syncHandlerNames.notes,
  path: "note/noteApi/syncNotes/",
  requestKeys: { created: "createdNotes", edited: "editedNotes", deleted: "deletedNotes" },
  createdKey: "mobileCreatedNotes",
  write: (row, isNew) => ({
    ...Object.fromEntries(texts.map(([column, name]) => [name, row[column]])),
    reminderDate: writeLocalTime(readTime(row)),
    ...(isNew ? { createdAt: writeLocalTime(row.createdAt) } : { modifiedAt: writeLocalTime(row.updatedAt) }),
  }),
  read: (item) => Object.fromEntries(texts.map(([column, name]) => [column, item.text(name) ?? ""])),
  readNew: (item) => writeTime(readServerTime(item, "reminderDateObj")),
  contentOf: noteText,
  // Each may have its own alarm.
  mergesEqual: false,
  beforeSending: keepSentTexts,
  listOpen: listNotesInWriting,
  async reschedule(id) {
    const note = await findNote(id);
    await (note ? rescheduleNote(note) : cancelNotifications("note", id));
  },
});
