/** What the user writes into a note. Times are in milliseconds since the epoch. */
export interface NoteEntries {
  readonly title: string;
  readonly description: string;
  readonly reminderTime: number | null;
}

export const newNote: NoteEntries = { title: "", description: "", reminderTime: null };
export const noteEntryNames = Object.keys(newNote) as readonly (keyof NoteEntries)[];

export interface Note extends NoteEntries {
  readonly id: number;
  readonly updatedAt: number;
}

/** The service and the table take no longer ones. */
export const longestNoteTitle = 255;
export const longestNoteText = 2000;

/** A note without a title or a text is not saved. */
export const isNoteComplete = ({ title, description }: NoteEntries): boolean =>
  title.trim() !== "" && description.trim() !== "";
