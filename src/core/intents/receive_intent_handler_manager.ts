import type { IntentExtras } from "../../platform/intents/intent_mailbox";
import { handleGlobalException } from "../logging/handle_global_exception";

export interface IntentHandler {
  test(extras: IntentExtras): boolean;
  run(extras: IntentExtras): void | Promise<void>;
}

/** Where intents come from: what waits now, and a call when more has come. */
export interface IntentSource {
  take(): Promise<IntentExtras[]>;
  onPosted(listener: () => void): () => void;
}

/**
 * Offers each intent once to every handler whose test passes, in the order of the handlers. Nothing is taken
 * from the source before the app is ready to open screens.
 */
export class ReceiveIntentHandlerManager {
  readonly #source: IntentSource;
  readonly #handlers: readonly IntentHandler[];
  #started = false;

  constructor(source: IntentSource, handlers: readonly IntentHandler[]) {
    this.#source = source;
    this.#handlers = handlers;
  }

  /** Called when the home screen stands; later calls change nothing. */
  async handleIncomingIntents(): Promise<void> {
    if (this.#started) return;
    this.#started = true;
    this.#source.onPosted(() => void this.#dispatchWaiting());
    await this.#dispatchWaiting();
  }

  async #dispatchWaiting(): Promise<void> {
    try {
      for (const extras of await this.#source.take()) await this.#dispatch(extras);
    } catch (error) {
      handleGlobalException(error);
    }
  }

  async #dispatch(extras: IntentExtras): Promise<void> {
    for (const handler of this.#handlers) {
      try {
        if (handler.test(extras)) await handler.run(extras);
      } catch (error) {
        handleGlobalException(error);
      }
    }
  }
}
