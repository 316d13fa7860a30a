import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { findDataOwner } from "../../../core/session/data_owner";
import { StateHolder } from "../../../core/state/state_holder";
import { text } from "../../../l10n/texts";
import { loadNoteDraft, type NoteDraft, readNoteDraft, storeNoteDraft } from "../data/note_drafts";
import { findNote, saveNote } from "../data/note_store";
import { tellIfMissed } from "../data/notifications";
import { rowChanges } from "../data/row_changes";
import { leftFormsSaved } from "../left_forms";
import { isNoteComplete, type Note, type NoteEntries, newNote, noteEntryNames } from "../records/note";

/**
 * A note while it is written. What stands in it is there again, whatever ends the app, until it is saved or thrown away.
 */
export class NoteHolder extends StateHolder<NoteEntries> {
  #saved: Note | undefined;
  /** Names the row of what is written here until it has one. */
  #createdAt: number;
  #saving: Promise<Note> | undefined;

  constructor(note?: Note) {
    const draft = readNoteDraft(note?.id);
    super(entriesOf(note, draft));
    this.#saved = note;
    this.#createdAt = draft.createdAt ?? Date.now();
    this.atClose(rowChanges.subscribe(this.#follow));
  }

  /**
   * Another window may have changed the note meanwhile, or have saved or thrown away what stands here, and so may the
   * start of the app.
   */
  async readAgain(): Promise<void> {
    const id = this.#saved?.id;
    await leftFormsSaved();
    const row = await findNote(id, this.#createdAt);
    let draft = await loadNoteDraft(id);
    if (this.#saving || this.#saved?.id !== id) return;
    const isStillNew = id === undefined && draft.createdAt === this.#createdAt;
    if (row && !isStillNew) {
      this.#saved = row;
      if (row.id !== id) draft = readNoteDraft(row.id);
    }
    this.#createdAt = draft.createdAt ?? Date.now();
    this.emit(entriesOf(this.#saved, draft));
  }

  change(entries: Partial<NoteEntries>): void {
    this.emit({ ...this.state, ...entries });
    this.#keep();
  }

  /** Throws away what has not been saved. */
  discard(): void {
    void storeNoteDraft(this.#saved?.id);
  }

  /** What must be written first, if anything. */
  get missing(): string | undefined {
    const { title, description } = this.state;
    if (!title.trim()) return text("note_title_required");
    return description.trim() ? undefined : text("note_content_required");
  }

  /** Whether leaving would lose something: a new note counts once it has a title and a text. */
  get isUnsaved(): boolean {
    return this.#saved ? this.#isChanged : isNoteComplete(this.state);
  }

  /** Whether leaving now leaves something that isn't saved. It stands here again, a new note in the next new one. */
  get isKept(): boolean {
    // The user may have thrown it away, and another window may have done so or saved it.
    return this.#isChanged && readNoteDraft(this.#saved?.id).createdAt === this.#createdAt;
  }

  /** One save at a time: who asks meanwhile gets the same. */
  save(): Promise<Note> {
    this.#saving ??= this.#save().finally(() => {
      this.#saving = undefined;
    });
    return this.#saving;
  }

  /** What another phone has written must not be written over by the text of before, which stands here untouched. */
  readonly #follow = (): void => {
    const isUntouched = this.state.title === this.#saved?.title && !this.#isChanged;
    if (isUntouched) this.readAgain().catch(handleGlobalException);
  };

  get #isChanged(): boolean {
    const saved = this.#saved ?? newNote;
    const written = { ...this.state, title: this.state.title.trim() };
    return noteEntryNames.some((name) => written[name] !== saved[name]);
  }

  async #save(): Promise<Note> {
    const written = this.state;
    const entries = { ...written, title: written.title.trim() };
    // Another window may have saved it.
    const former = (await findNote(this.#saved?.id, this.#createdAt)) ?? this.#saved;
    const saved = await saveNote(entries, this.#saved?.id, this.#createdAt);
    // Its time may have passed while the user wrote.
    if (saved.reminderTime !== former?.reminderTime) tellIfMissed("note", saved).catch(handleGlobalException);
    this.discard();
    this.#saved = saved;
    // What was written after that has not been saved.
    if (this.state !== written) this.#keep();
    // Whoever asks before it is left need not any more.
    if (!this.closed) this.emit({ ...this.state });
    return saved;
  }

  #keep(): void {
    const { id, updatedAt } = this.#saved ?? {};
    const saved = id === undefined || updatedAt === undefined ? undefined : { id, updatedAt };
    const draft: NoteDraft = {
      ...this.state,
      createdAt: this.#createdAt,
      changedAt: Date.now(),
      saved,
      owner: findDataOwner(),
    };
    void storeNoteDraft(id, this.#isChanged ? draft : undefined);
  }
}

function entriesOf(note: Note | undefined, draft: Partial<NoteDraft>): NoteEntries {
  const { title, description, reminderTime } = { ...newNote, ...note, ...draft };
  return { title, description, reminderTime };
}
