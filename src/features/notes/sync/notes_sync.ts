import type { JsonRecord } from "../../../core/api/json_record";
import type { SyncRun } from "../../../core/sync/entity_sync_handler";
import { readServerTime, writeLocalTime } from "../../../core/sync/server_time";
import { syncHandlerNames } from "../../../core/sync/sync_handler_names";
import type { Statement } from "../../../platform/database/database";
import { addKnownText, isOtherText, isTextUnchanged, noteText, noteTexts } from "../data/known_texts";
import { listNotesInWriting } from "../data/note_drafts";
import { findNote, listNotes } from "../data/note_store";
import { cancelNotifications, rescheduleNote } from "../data/notifications";
import { makeSyncHandler } from "./make_sync_handler";
import type { ItemSql } from "./synced_table";

const texts = Object.entries(noteTexts);
const readReminder = (item: JsonRecord) => readServerTime(item, "reminderDateObj");

export const notesSync = makeSyncHandler({
  table: "notes",
  feature: "note",
  name: syncHandlerNames.notes,
  path: "note/noteApi/syncNotes/",
  requestKeys: { created: "createdNotes", edited: "editedNotes", deleted: "deletedNotes" },
  createdKey: "mobileCreatedNotes",
  write: (row, isNew) => ({
    ...Object.fromEntries(texts.map(([column, name]) => [name, row[column]])),
    reminderDate: writeLocalTime(row.reminderTime),
    ...(isNew ? { createdAt: writeLocalTime(row.createdAt) } : { modifiedAt: writeLocalTime(row.updatedAt) }),
  }),
  read: (item) => Object.fromEntries(texts.map(([column, name]) => [column, item.text(name) ?? ""])),
  readNew: (item) => ({ reminderTime: readReminder(item) }),
  contentOf: (...columns) => noteText(columns),
  // Each may have its own alarm.
  mergesEqual: false,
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
 * both, as two notes, a changed alarm goes on with the new text, and a deletion was not that of the new text. The order
 * counts: each statement leaves alone what one before it has settled.
 */
function keepOther(
  item: JsonRecord,
  { since, startedAt: now }: SyncRun,
  { columns, marks, bind }: ItemSql,
): Statement[] {
  const text = noteText(marks);
  const isChanged = `idInServer = ?1 AND deletedAt IS NULL AND localChanges > 0 AND ${isOtherText(text)}`;
  return [
    bind(
      // An earlier version of the app, which noted down no texts, has changed what the last run left.
      `UPDATE notes SET ${addKnownText(text)}
       WHERE idInServer = ?1 AND localChanges > 0 AND knownTexts IS NULL AND ? <= ?`,
      readServerTime(item, "modifiedAtObj") ?? now,
      since,
    ),
    bind(
      `UPDATE notes SET (${columns}, updatedAt, deletedAt, localChanges) = (${marks}, ?, NULL, 0)
       WHERE idInServer = ?1 AND deletedAt IS NOT NULL AND ${isOtherText(text)}`,
      now,
    ),
    bind(
      // What the user is writing in still shows the old text.
      `UPDATE notes SET (${columns}, updatedAt, knownTexts) = (${marks}, ?, json_array(${text}))
       WHERE ${isChanged} AND ${isTextUnchanged} AND id NOT IN (SELECT value FROM json_each(?))`,
      now,
      JSON.stringify(listNotesInWriting()),
    ),
    bind(
      // One reminder is enough for both.
      `INSERT INTO notes (${columns}, reminderTime, createdAt, updatedAt, localChanges)
       SELECT ${marks}, nullif(?, reminderTime), ?, ?, 1 FROM notes WHERE ${isChanged}`,
      readReminder(item),
      now,
      now,
    ),
    bind(`UPDATE notes SET ${addKnownText(text)} WHERE ${isChanged}`),
  ];
}
