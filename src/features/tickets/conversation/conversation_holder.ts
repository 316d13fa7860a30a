import { createRequestFailureFromException } from "../../../core/api/api_error";
import { JsonRecord } from "../../../core/api/json_record";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { readFormDraft, storeFormDraft } from "../../../core/session/form_drafts";
import { RequestHolder } from "../../../core/state/request_holder";
import { StateHolder } from "../../../core/state/state_holder";
import type { Sending } from "../../../ui/composer/send_button";
import type { Message } from "../records/ticket";
import { sendTicketMessage, type Thread } from "../ticket_repository";

interface ConversationState {
  readonly draft: string;
  /** A file or a finished recording, which goes in place of a text. */
  readonly file?: File;
  readonly sending: Sending;
  /** What the user has sent since the conversation was opened. */
  readonly sent: readonly Message[];
}

/** Texts that are being sent, by conversation: whoever comes back to one meanwhile must not send its text again. */
const textsUnderWay = new Map<string, Promise<Message>>();

/** One conversation: what was said, and what the user is about to say. A text is kept until it is sent. */
export class ConversationHolder extends StateHolder<ConversationState> {
  readonly thread: RequestHolder<Thread>;
  readonly #name: string;
  readonly #knownTicketId: number | undefined;

  /**
   * The name tells the conversation from others. Where its ticket is known from the start, messages can be sent before
   * the others have come.
   */
  constructor(name: string, load: (signal: AbortSignal) => Promise<Thread>, ticketId?: number) {
    const draft = new JsonRecord(readFormDraft(name)).text("text") ?? "";
    super({ draft, sending: "idle", sent: [] });
    this.#name = name;
    this.thread = new RequestHolder(load);
    this.#knownTicketId = ticketId;
    const text = textsUnderWay.get(name);
    if (text) void this.#follow(text, { draft: "" });
  }

  get ticketId(): number | undefined {
    const { state } = this.thread;
    return this.#knownTicketId ?? (state.status === "success" ? state.data.ticketId : undefined);
  }

  /** All messages, each once: one that was sent while the list loaded may be in it. */
  join({ messages }: Thread): readonly Message[] {
    const ids = new Set(messages.map(({ id }) => id));
    return [...messages, ...this.state.sent.filter(({ id }) => !ids.has(id))];
  }

  write(draft: string): void {
    this.emit({ ...this.state, draft, sending: "idle" });
    this.#keep(draft);
  }

  hold(file: File | undefined): void {
    this.emit({ ...this.state, file, sending: "idle" });
  }

  /** Gives what the user should be told when it fails. What was to be sent stays, to be sent again. */
  async send(): Promise<string | undefined> {
    const { draft, file, sending } = this.state;
    const { ticketId } = this;
    if (ticketId === undefined || sending === "running" || !(file || draft.trim())) return undefined;
    const message = sendTicketMessage(ticketId, file ?? draft);
    if (!file) textsUnderWay.set(this.#name, message);
    return this.#follow(message, file ? { file: undefined } : { draft: "" });
  }

  /** Shows what becomes of a message. `rest` is what then still has to be sent. */
  async #follow(message: Promise<Message>, rest: Partial<ConversationState>): Promise<string | undefined> {
    this.emit({ ...this.state, sending: "running" });
    try {
      const sent = await message;
      this.emit({ ...this.state, ...rest, sending: "idle", sent: [...this.state.sent, sent] });
      if (rest.draft === "") this.#keep("");
      return undefined;
    } catch (error) {
      this.emit({ ...this.state, sending: "failed" });
      return createRequestFailureFromException(error).message;
    } finally {
      textsUnderWay.delete(this.#name);
    }
  }

  override close(): void {
    this.thread.close();
    super.close();
  }

  #keep(draft: string): void {
    storeFormDraft(this.#name, draft ? { text: draft } : undefined).catch(handleGlobalException);
  }
}
