import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { readFormDraft, storeFormDraft } from "../../../core/session/form_drafts";
import { StateHolder } from "../../../core/state/state_holder";
import { text } from "../../../l10n/texts";
import { saveNote } from "../data/note_store";
import type { Note, NoteEntries } from "../records/note";

const newNote: NoteEntries = { title: "", description: "", reminderTime: null };
const draft = "note";

/** A note while it is written. What stands in a new one is there again until it is saved or thrown away. */
export class NoteHolder extends StateHolder<NoteEntries> {
  #saved: Note | undefined;
  #saving: Promise<Note> | undefined;

  constructor(note?: Note) {
    super(note ?? { ...newNote, ...readFormDraft(draft) });
    this.#saved = note;
  }

  change(entries: Partial<NoteEntries>): void {
    this.emit({ ...this.state, ...entries });
    if (!this.#saved) this.#storeDraft(this.state);
  }

  /** Throws away what has not been saved. */
  discard(): void {
    if (!this.#saved) this.#storeDraft(undefined);
  }

  /** What must be written first, if anything. */
  get missing(): string | undefined {
    if (!this.state.title.trim()) return text("note_title_required");
    return this.state.description.trim() ? undefined : text("note_content_required");
  }

  /** Whether leaving would lose something: a new note counts once it has a title and a text. */
  get isUnsaved(): boolean {
    const { title, description, reminderTime } = this.state;
    if (!this.#saved) return this.missing === undefined;
    return (
      this.#saved.title !== title.trim() ||
      this.#saved.description !== description ||
      this.#saved.reminderTime !== reminderTime
    );
  }

  /** One save at a time: who asks meanwhile gets the same. */
  save(): Promise<Note> {
    this.#saving ??= this.#save().finally(() => {
      this.#saving = undefined;
    });
    return this.#saving;
  }

  async #save(): Promise<Note> {
    const { title, description, reminderTime } = this.state;
    const saved = await saveNote({ title: title.trim(), description, reminderTime }, this.#saved?.id);
    this.discard();
    this.#saved = saved;
    // Whoever asks before it is left need not any more.
    if (!this.closed) this.emit({ ...this.state });
    return saved;
  }

  #storeDraft(entries: NoteEntries | undefined): void {
    storeFormDraft(draft, entries).catch(handleGlobalException);
  }
}
