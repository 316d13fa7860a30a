import { JsonRecord } from "../../core/api/json_record";
import { handleGlobalException } from "../../core/logging/handle_global_exception";
import { serviceRegistry } from "../../core/registry/service_registry";
import {
  loadFormDraft,
  onDraftChangedElsewhere,
  readFormDraft,
  storeFormDraft,
} from "../../core/session/form_drafts";
import { StateHolder } from "../../core/state/state_holder";
import type { Sending } from "./send_button";

interface Written<Message> {
  readonly text: string;
  /** What the text answers. It is stored with it, as plain data. */
  readonly answered?: Message;
}

interface Content<Message> extends Written<Message> {
  /** A file or a finished recording, which goes in place of the text. */
  readonly file?: File;
}

interface MessageDraftState<Message> extends Content<Message> {
  readonly sending: Sending;
  /** What has been sent since the app was started. */
  readonly sent: readonly Message[];
}

function readWritten<Message>(place: string): Written<Message> {
  const draft = new JsonRecord(readFormDraft(place));
  return { text: draft.text("text") ?? "", answered: draft.members.answered as Message | undefined };
}

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/** The file has a draft of its own, so that another window that changes the text leaves it alone. */
const placeOfFile = (place: string) => `${place} file`;

/** What the user is about to say in one place. It lasts until it is sent, whatever he does meanwhile. */
export class MessageDraft<Message> extends StateHolder<MessageDraftState<Message>> {
  readonly #place: string;
  #underWay: AbortController | undefined;

  constructor(place: string) {
    super({ ...readWritten<Message>(place), sending: "idle", sent: [] });
    this.#place = place;
  }

  write(text: string): void {
    this.#change({ text });
    this.#store();
  }

  /** Makes an answer of what is being written, or no longer one. */
  answer(answered: Message | undefined): void {
    this.#change({ answered });
    this.#store();
  }

  hold(file: File | undefined): void {
    this.#change({ file });
    this.#storeFile(file);
  }

  /** An earlier start of the app may have left something, and another window may have changed or sent it. */
  async readAgain(): Promise<void> {
    const { text, answered, sending, file: former } = this.state;
    const written = readWritten<Message>(this.#place);
    if (sending !== "running" && !isSame(written, { text, answered }))
      this.emit({ ...this.state, ...written });
    const { file }: { file?: File } = await loadFormDraft(placeOfFile(this.#place));
    const { state } = this;
    if (state.sending !== "running" && state.file === former && file !== former)
      this.emit({ ...state, file });
  }

  /** Sends the file or else the text, one at a time. What fails stays, as does what comes while it is on its way. */
  async send(send: (content: Content<Message>, signal: AbortSignal) => Promise<Message>): Promise<void> {
    const { text, answered, file, sending } = this.state;
    if (sending === "running" || !(file || text.trim())) return;
    this.emit({ ...this.state, sending: "running" });
    const underWay = new AbortController();
    const { signal } = underWay;
    this.#underWay = underWay;
    try {
      const message = await send(file ? { text: "", file } : { text, answered }, signal);
      const { state } = this;
      // Also what another window has written meanwhile.
      const written = readWritten<Message>(this.#place);
      const isInText = !file && written.text.startsWith(text);
      const rest = isInText ? written.text.slice(text.length).trimStart() : written.text;
      const isAnswered = rest === "" && isSame(written.answered, answered);
      const sent = [...state.sent, message];
      const waiting = state.file === file ? undefined : state.file;
      const next = isAnswered ? undefined : written.answered;
      this.emit({ text: rest, answered: next, file: waiting, sending: "idle", sent });
      this.#store();
      if (file) this.#storeFile(waiting);
    } catch (error) {
      this.emit({ ...this.state, sending: signal.aborted ? "idle" : "failed" });
      if (!signal.aborted) throw error;
    }
  }

  /** Ends what is on its way. It stays. */
  cancel(): void {
    this.#underWay?.abort();
  }

  #change(changes: Partial<MessageDraftState<Message>>): void {
    const sending = this.state.sending === "running" ? "running" : "idle";
    this.emit({ ...this.state, ...changes, sending });
  }

  // On a full phone both last as long as the app is open.

  #store(): void {
    const { text, answered } = this.state;
    storeFormDraft(this.#place, text || answered ? { text, answered } : undefined).catch(
      handleGlobalException,
    );
  }

  #storeFile(file: File | undefined): void {
    storeFormDraft(placeOfFile(this.#place), file && { file }).catch(handleGlobalException);
  }
}

class MessageDrafts {
  readonly #drafts = new Map<string, MessageDraft<unknown>>();

  constructor() {
    // What has been sent there must not go out from here again.
    onDraftChangedElsewhere(() => {
      for (const draft of this.#drafts.values()) draft.readAgain().catch(handleGlobalException);
    });
  }

  open(place: string): MessageDraft<unknown> {
    const draft = this.#drafts.get(place) ?? new MessageDraft(place);
    this.#drafts.set(place, draft);
    draft.readAgain().catch(handleGlobalException);
    return draft;
  }
}

/** The one draft of a place, such as a conversation. Closing a screen leaves it alone. */
export function openMessageDraft<Message>(place: string): MessageDraft<Message> {
  serviceRegistry.registerLazyIfAbsent(MessageDrafts, () => new MessageDrafts());
  return serviceRegistry.get(MessageDrafts).open(place) as MessageDraft<Message>;
}
