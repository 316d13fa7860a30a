import { handleGlobalException } from "../core/logging/handle_global_exception";
import { type IntentExtras, onIntentPosted, takeIntents } from "../platform/intents/intent_mailbox";

/** Hands each intent once to every handler, now and from now on. Those that it does not concern do nothing. */
export async function receiveIntents(
  handlers: ReadonlyArray<(extras: IntentExtras) => unknown>,
): Promise<void> {
  const handleWaiting = async () => {
    for (const extras of await takeIntents()) {
      for (const handle of handlers) await Promise.resolve(extras).then(handle).catch(handleGlobalException);
    }
  };
  onIntentPosted(() => void handleWaiting().catch(handleGlobalException));
  await handleWaiting();
}
