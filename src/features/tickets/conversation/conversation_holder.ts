import {
  createRequestFailureFromException,
  ExplainedError,
  type RequestFailure,
} from "../../../core/api/api_error";
import { RequestHolder } from "../../../core/state/request_holder";
import { type MessageDraft, openMessageDraft } from "../../../ui/composer/message_draft";
import { VoiceRecorderController } from "../../media";
import type { Message } from "../records/ticket";
import { sendTicketMessage, type Thread } from "../ticket_repository";

/** One conversation: what was said, and what the user is about to say. */
export class ConversationHolder {
  readonly thread: RequestHolder<Thread>;
  readonly draft: MessageDraft<Message>;
  readonly recorder = new VoiceRecorderController((voice) => this.draft.hold(voice));
  readonly #knownTicketId: number | undefined;

  /**
   * The name tells the conversation from others. Where its ticket is known from the start, messages can be sent before
   * the others have come.
   */
  constructor(name: string, load: (signal?: AbortSignal) => Promise<Thread>, ticketId?: number) {
    this.draft = openMessageDraft(name);
    this.thread = new RequestHolder(load);
    this.#knownTicketId = ticketId;
  }

  get ticketId(): number | undefined {
    const { state } = this.thread;
    return this.#knownTicketId ?? (state.status === "success" ? state.data.ticketId : undefined);
  }

  /** All messages, each once: one that was sent while the list loaded may be in it. */
  join({ messages }: Thread): readonly Message[] {
    const ids = new Set(messages.map(({ id }) => id));
    return [...messages, ...this.draft.state.sent.filter(({ id }) => !ids.has(id))];
  }

  /** Gives why it failed. What was to be sent stays, to be sent again. */
  async send(): Promise<RequestFailure | undefined> {
    const { ticketId } = this;
    if (ticketId === undefined) return undefined;
    try {
      await this.recorder.stopVoiceRecording();
      await this.draft.send(({ text, file }, signal) => sendTicketMessage(ticketId, file ?? text, signal));
      return undefined;
    } catch (error) {
      // It may have arrived without an answer.
      if (error instanceof ExplainedError) void this.thread.refresh();
      return createRequestFailureFromException(error);
    }
  }

  /** A recording that still runs ends, and waits for the user's return like all that he has not sent. */
  close(): void {
    this.recorder.close();
    this.thread.close();
  }
}
