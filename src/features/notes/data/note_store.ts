import { openApplicationDatabase } from "../../../core/database/open_databases";
import type { Note, NoteEntries } from "../records/note";
import { storeNoteDraft } from "./note_drafts";
import { cancelNotifications, rescheduleNote } from "./notifications";
import { tellRowChange } from "./row_changes";
import { writeRow } from "./write_row";

const columns = "id, title, description, reminderTime, coalesce(updatedAt, createdAt, 0) AS updatedAt";

/** The notes, newest first, or as many as are asked for; with a text, those that hold it. */
export async function listNotes(searched = "", limit = -1): Promise<Note[]> {
  const database = await openApplicationDatabase();
  return database.query(
    `SELECT ${columns} FROM notes WHERE deletedAt IS NULL
     AND (instr(lower(title), lower(?1)) OR instr(lower(description), lower(?1))) ORDER BY id DESC LIMIT ?2`,
    [searched, limit],
  );
}

/** Those whose reminder is still to come. */
export async function listRingingNotes(): Promise<Note[]> {
  const database = await openApplicationDatabase();
  const condition = "deletedAt IS NULL AND reminderTime > ?";
  return database.query(`SELECT ${columns} FROM notes WHERE ${condition}`, [Date.now()]);
}

/** By its id or by the name that it was written under. Nothing when it has been deleted, here or on another phone. */
export async function findNote(id: number | undefined, createdAt?: number): Promise<Note | undefined> {
  const database = await openApplicationDatabase();
  const [note] = await database.query<Note>(
    `SELECT ${columns} FROM notes WHERE deletedAt IS NULL AND (id = ? OR createdAt = ?) ORDER BY id LIMIT 1`,
    [id ?? null, createdAt ?? null],
  );
  return note;
}

/** Writes a new note, or one anew whose row has gone while it was open. `createdAt` names a new row. */
export async function saveNote(entries: NoteEntries, id?: number, createdAt?: number): Promise<Note> {
  const { title, description, reminderTime } = entries;
  const values = { title, description, reminderTime, updatedAt: Date.now() };
  const saved = { ...values, id: (await writeRow("notes", values, { id, createdAt }))! };
  tellRowChange();
  await rescheduleNote(saved);
  return saved;
}

/** The row stays until the service has heard of it. */
export async function deleteNote(id: number): Promise<void> {
  const database = await openApplicationDatabase();
  await database.execute("UPDATE notes SET deletedAt = ? WHERE id = ?", [Date.now(), id]);
  await storeNoteDraft(id);
  tellRowChange();
  await cancelNotifications("note", id);
}
