import { describeFault } from "../../../core/api/api_error";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { loadFormDraft, readFormDraft, storeFormDraft } from "../../../core/session/form_drafts";
import { StateHolder } from "../../../core/state/state_holder";
import { text } from "../../../l10n/texts";
import { DuplicateDhikrError, insertSavedDhikr } from "./saved_dhikr_store";

export type DhikrSource = "text" | "recording" | "file";

interface AddDhikrState {
  readonly source: DhikrSource;
  /** The user has just turned to this source, and the keyboard opens for its title. */
  readonly isTurnedTo?: boolean;
  /** The text, or the title of a sound. */
  readonly title: string;
  readonly sound?: File;
  readonly titleError?: string;
  readonly soundError?: string;
}

const missing: Readonly<Record<DhikrSource, { title: () => string; sound?: () => string }>> = {
  text: { title: () => text("text_recitation_empty_error") },
  recording: {
    title: () => text("title_recorded_recitation_empty_error"),
    sound: () => text("recorded_recitation_empty_error"),
  },
  file: {
    title: () => text("title_file_recitation_empty_error"),
    sound: () => text("file_recitation_empty_error"),
  },
};

const draft = "dhikr";

/** A new dhikr on its way into the user's list. What he has written or recorded is there again until it is saved. */
export class AddDhikrHolder extends StateHolder<AddDhikrState> {
  #finishRecording: (() => Promise<void>) | undefined;

  constructor() {
    super({ source: "text", title: "", ...readFormDraft(draft) });
    this.#loadRecording().catch(handleGlobalException);
  }

  /** Another kind of dhikr begins anew. */
  choose(source: DhikrSource): void {
    if (source === this.state.source) return;
    this.#finishRecording = undefined;
    this.#change({ source, title: "", isTurnedTo: true });
  }

  setTitle(title: string): void {
    this.#change({ ...this.state, title });
  }

  /** One that comes when the user has turned to another source is dropped. */
  setSound(sound: File | undefined, source: DhikrSource): void {
    if (source !== this.state.source) return;
    this.#change({ ...this.state, sound, soundError: undefined });
  }

  /** A new recording takes the former one's place when it ends. Saving ends it. */
  followRecording(finish: () => Promise<void>): void {
    this.emit({ ...this.state, soundError: undefined });
    this.#finishRecording = finish;
  }

  /** Gives the new dhikr's number; nothing when something is missing or it could not be kept. */
  async save(): Promise<number | undefined> {
    await this.#finishRecording?.();
    const { source, sound } = this.state;
    const title = this.state.title.trim();
    const errors = {
      titleError: title ? undefined : missing[source].title(),
      soundError: sound ? undefined : missing[source].sound?.(),
    };
    this.emit({ ...this.state, ...errors });
    if (errors.titleError || errors.soundError) return undefined;
    try {
      const { id } = await insertSavedDhikr(title, sound);
      this.#store(undefined);
      return id;
    } catch (error) {
      const isDuplicate = error instanceof DuplicateDhikrError;
      if (!isDuplicate) handleGlobalException(error);
      const titleError = isDuplicate ? error.message : describeFault(error, text("unexpected_error"));
      this.emit({ ...this.state, titleError });
      return undefined;
    }
  }

  /** One that an earlier start of the app has left. */
  async #loadRecording(): Promise<void> {
    const { sound }: Partial<AddDhikrState> = await loadFormDraft(draft);
    if (this.state.source === "recording" && !this.state.sound) this.emit({ ...this.state, sound });
  }

  #change(state: AddDhikrState): void {
    this.emit(state);
    const { source, title } = state;
    // A file can be chosen again.
    const sound = source === "recording" ? state.sound : undefined;
    this.#store(title || sound ? { source, title, sound } : undefined);
  }

  #store(entries: Partial<AddDhikrState> | undefined): void {
    storeFormDraft(draft, entries).catch(handleGlobalException);
  }
}
