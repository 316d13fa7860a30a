import type { JsonRecord } from "../../../core/api/json_record";
import type { SyncRun } from "../../../core/sync/entity_sync_handler";
import { readServerTime, writeLocalTime } from "../../../core/sync/server_time";
import { syncHandlerNames } from "../../../core/sync/sync_handler_names";
import type { Statement } from "../../../platform/database/database";
import { addKnownText, isOtherText, isTextUnchanged, noteText } from "../data/known_texts";
import { listNotesInWriting } from "../data/note_drafts";
import { findNote, listNotes } from "../data/note_store";
import { cancelNotifications, rescheduleNote } from "../data/notifications";
import { makeSyncHandler } from "./make_sync_handler";

/** What is read here, `keepOther` has to write into the note that it adds. */
const read = (item: JsonRecord) => ({
  title: item.text("title") ?? "",
  description: item.text("text") ?? "",
});
const readReminder = (item: JsonRecord) => readServerTime(item, "reminderDateObj");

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
  read,
  readNew: (item) => ({ reminderTime: readReminder(item) }),
  contentOf: noteText,
  beforeSending: `UPDATE notes SET ${addKnownText(noteText())}
    WHERE localChanges > 0 AND ${noteText()} NOT IN (SELECT value FROM json_each(knownTexts))`,
  listOpen: listNotesInWriting,
  keepOther,
  list: listNotes,
  async reschedule(id) {
    const note = await findNote(id);
    await (note ? rescheduleNote(note) : cancelNotifications("note", id));
  },
});

/**
 * What another phone has written would be gone once this one has sent its own change or deletion. So a changed text leaves
 * both, as two notes, a changed alarm goes on with the new text, and a deletion was not that of the new text.
 */
function keepOther(item: JsonRecord, { since, startedAt: now }: SyncRun): Statement[] {
  const { title, description } = read(item);
  const text = noteText("?2", "?3");
  const values = [item.integer("id")!, title, description];
  const modifiedAt = readServerTime(item, "modifiedAtObj") ?? now;
  const isChanged = `idInServer = ?1 AND deletedAt IS NULL AND localChanges > 0 AND ${isOtherText(text)}`;
  return [
    {
      // An earlier version of the app, which noted down no texts, has changed what the last run left.
      sql: `UPDATE notes SET ${addKnownText(text)}
            WHERE idInServer = ?1 AND localChanges > 0 AND knownTexts IS NULL AND ?4 <= ?5`,
      values: [...values, modifiedAt, since],
    },
    {
      sql: `UPDATE notes SET (title, description, updatedAt, deletedAt, localChanges) = (?2, ?3, ?4, NULL, 0)
            WHERE idInServer = ?1 AND deletedAt IS NOT NULL AND ${isOtherText(text)}`,
      values: [...values, now],
    },
    {
      // What the user is writing in still shows the old text.
      sql: `UPDATE notes SET (title, description, updatedAt, knownTexts) = (?2, ?3, ?4, json_array(${text}))
            WHERE ${isChanged} AND ${isTextUnchanged} AND id NOT IN (SELECT value FROM json_each(?5))`,
      values: [...values, now, JSON.stringify(listNotesInWriting())],
    },
    {
      // One reminder is enough for both.
      sql: `INSERT INTO notes (title, description, reminderTime, createdAt, updatedAt, localChanges)
            SELECT ?2, ?3, nullif(?4, reminderTime), ?5, ?5, 1 FROM notes WHERE ${isChanged}`,
      values: [...values, readReminder(item), now],
    },
    { sql: `UPDATE notes SET ${addKnownText(text)} WHERE ${isChanged}`, values },
  ];
}
