import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import {
  listFormDrafts,
  loadFormDraft,
  readFormDraft,
  storeFormDraft,
} from "../../../core/session/form_drafts";
import type { Note, NoteEntries } from "../records/note";

/** What stands in a note's editor and is not saved yet. */
export interface NoteDraft extends NoteEntries {
  /** Names the row that a new note gets, or a changed one whose row has gone. */
  readonly createdAt: number;
  /** When its last letter was written. */
  readonly changedAt: number;
  /** The row that is being changed. */
  readonly saved?: Pick<Note, "id" | "updatedAt">;
  /** Whose notes lay on the phone. */
  readonly owner?: number;
}

const newNoteForm = "note";
const formOf = (id: number | undefined) => (id === undefined ? newNoteForm : `${newNoteForm} ${id}`);
export const isNoteForm = (form: string): boolean => /^note( \d+)?$/.test(form);

/** The saved notes with a draft. */
export const listNotesInWriting = (): number[] =>
  listFormDrafts()
    .filter(isNoteForm)
    .map((form) => Number(form.slice(newNoteForm.length)))
    .filter((id) => id > 0);

/** Without an id, that of a new note. */
export const readNoteDraft = (id?: number): Partial<NoteDraft> => readFormDraft(formOf(id));

/** As `readNoteDraft`, with what another window has changed a moment ago. */
export const loadNoteDraft = (id?: number): Promise<Partial<NoteDraft>> => loadFormDraft(formOf(id));

/** On a full phone it lasts as long as the app is open. */
export const storeNoteDraft = (id: number | undefined, draft?: NoteDraft): Promise<void> =>
  storeFormDraft(formOf(id), draft).catch(handleGlobalException);
