import { openApplicationDatabase } from "../../../core/database/open_databases";
import { type Note, type NoteEntries, noteEntryNames } from "../records/note";
import { holdsWords } from "./holds_words";
import { keepKnownText } from "./known_texts";
import { storeNoteDraft } from "./note_drafts";
import { cancelNotifications, rescheduleNote } from "./notifications";
import { tellRowChange } from "./row_changes";
import { readTime, writeTime } from "./set_time";
import { writeRow } from "./write_row";

/** As the table has it. */
interface StoredNote extends Note {
  /** The time of its alarm in the time zone where it was set. */
  readonly originalTime: number | null;
  readonly timezoneOffset: number | null;
}

const columns = `id, ${noteEntryNames}, coalesce(updatedAt, createdAt, 0) AS updatedAt,
  reminderTime AS originalTime, timezoneOffset`;

const readNote = (row: StoredNote): StoredNote => ({ ...row, reminderTime: readTime(row) });

/** The notes, newest first, or as many as are asked for. */
export async function listNotes(limit = -1): Promise<Note[]> {
  const database = await openApplicationDatabase();
  // Those of other phones come in any order.
  const rows = await database.query<StoredNote>(
    `SELECT ${columns} FROM notes WHERE deletedAt IS NULL ORDER BY createdAt DESC, id DESC LIMIT ?`,
    [limit],
  );
  return rows.map(readNote);
}

export const searchNotes = async (words: string): Promise<Note[]> =>
  (await listNotes()).filter(holdsWords(words));

/** Those that ring, or have rung. */
export async function listRingingNotes(): Promise<StoredNote[]> {
  const database = await openApplicationDatabase();
  const rows = await database.query<StoredNote>(
    `SELECT ${columns} FROM notes WHERE deletedAt IS NULL AND reminderTime IS NOT NULL`,
  );
  return rows.map(readNote);
}

/** By its id or by the name that it was written under. Nothing when it has been deleted, here or on another phone. */
export async function findNote(id: number | undefined, createdAt?: number): Promise<Note | undefined> {
  const database = await openApplicationDatabase();
  const [note] = await database.query<StoredNote>(
    `SELECT ${columns} FROM notes WHERE deletedAt IS NULL AND (id = ? OR createdAt = ?) ORDER BY id LIMIT 1`,
    [id ?? null, createdAt ?? null],
  );
  return note && readNote(note);
}

/**
 * Writes a new note, or one anew whose row has gone while it was open. `createdAt` names a new row, `updatedAt` is when
 * the user wrote it.
 */
export async function saveNote(
  entries: NoteEntries,
  id?: number,
  createdAt?: number,
  updatedAt = Date.now(),
): Promise<Note> {
  const { title, description, reminderTime } = entries;
  const values = { title, description, ...writeTime(reminderTime), updatedAt };
  const saved = { ...values, id: await writeRow("notes", values, { id, createdAt }, keepKnownText) };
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
