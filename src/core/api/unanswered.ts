import { isInternetDisconnected } from "../../platform/connectivity/connectivity";
import { ApiError, ExplainedError, isPassingFailure } from "./api_error";

// What the service has done although no answer has come.

/** The names of what was asked for last without an answer. */
const unanswered = new Set<string>();

/**
 * Asks the service for something that can be done only once, such as deleting. When it refuses that right after a try
 * without an answer, that one has done it.
 */
export async function doOnce(name: string, ask: () => Promise<unknown>): Promise<void> {
  const isRepeated = unanswered.delete(name);
  try {
    await ask();
  } catch (error) {
    if (isPassingFailure(error)) unanswered.add(name);
    const isDone = isRepeated && error instanceof ApiError && [400, 404].includes(error.statusCode!);
    if (!isDone) throw error;
  }
}

/** For what would be there twice: says that it may have been done without an answer, and where that can be seen. */
export async function warnOfDouble<Answer>(place: string, ask: () => Promise<Answer>): Promise<Answer> {
  const isOffline = isInternetDisconnected();
  try {
    return await ask();
  } catch (error) {
    if (isOffline || !isPassingFailure(error)) throw error;
    throw new ExplainedError(`پاسخ درستی نرسید؛ شاید ثبت شده باشد. پیش از تلاش دوباره، ${place} را ببینید.`);
  }
}
