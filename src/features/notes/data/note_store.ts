import { openApplicationDatabase } from "../../../core/database/open_databases";
import type { Note, NoteEntries } from "../records/note";
import { cancelNotifications, rescheduleNote } from "./notifications";
import { tellRowChange } from "./row_changes";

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

/** Nothing when it has been deleted, here or on another phone. */
export async function findNote(id: number): Promise<Note | undefined> {
  const database = await openApplicationDatabase();
  return (
    await database.query<Note>(`SELECT ${columns} FROM notes WHERE deletedAt IS NULL AND id = ?`, [id])
  )[0];
}

/** Writes a new note, or one anew whose row has gone while it was open. */
export async function saveNote(entries: NoteEntries, id?: number): Promise<Note> {
  const database = await openApplicationDatabase();
  const now = Date.now();
  const values = [entries.title, entries.description, entries.reminderTime, now];
  const note = { ...entries, updatedAt: now };
  const update = "UPDATE notes SET title = ?, description = ?, reminderTime = ?, updatedAt = ?";
  const isWritten =
    id !== undefined &&
    (await database.execute(`${update} WHERE id = ? AND deletedAt IS NULL`, [...values, id])).changes > 0;
  const insert =
    "INSERT INTO notes (title, description, reminderTime, updatedAt, createdAt) VALUES (?, ?, ?, ?, ?)";
  const saved = {
    ...note,
    id: isWritten ? id : (await database.execute(insert, [...values, now])).lastInsertId,
  };
  tellRowChange();
  await rescheduleNote(saved);
  return saved;
}

/** The row stays until the service has heard of it. */
export async function deleteNote(id: number): Promise<void> {
  const database = await openApplicationDatabase();
  await database.execute("UPDATE notes SET deletedAt = ? WHERE id = ?", [Date.now(), id]);
  tellRowChange();
  await cancelNotifications("note", id);
}
