import { isInternetDisconnected } from "../../platform/connectivity/connectivity";
import { ApiError, ExplainedError, isPassingFailure } from "../api/api_error";
import { JsonRecord } from "../api/json_record";
import { handleGlobalException } from "../logging/handle_global_exception";
import { readFormDraft, storeFormDraft, tryOf } from "./form_drafts";

/** How to see among what the user has sent whether something has arrived. */
export interface Lookup<Content, Result> {
  /** Gives what stands there for it, if that is newer than `last`. */
  find(content: Content, last: number, signal?: AbortSignal): Promise<Result | undefined>;
  /** The id or the time of the newest item that is known to have been there before. */
  readonly last?: number;
}

/**
 * Sends what is written in a form, or in another place with a draft. A try without an answer may have arrived all the
 * same: the next one with the same content looks first, and what it finds is the answer. The user may leave or end the
 * app in between.
 */
export async function sendOnce<Content extends object, Result>(
  place: string,
  content: Content,
  send: (content: Content, signal?: AbortSignal) => Promise<Result>,
  lookup: Lookup<Content, Result> | undefined,
  signal?: AbortSignal,
): Promise<Result> {
  if (!lookup) return send(content, signal);
  const remember = (tried?: object) => storeFormDraft(tryOf(place), tried).catch(handleGlobalException);
  const written = JSON.stringify(content, (_, value) =>
    value instanceof File ? [value.name, value.size] : value,
  );
  const former = new JsonRecord(readFormDraft(tryOf(place)));
  const isRepeated = former.text("written") === written;
  const last = (isRepeated ? former.real("last") : lookup.last) ?? 0;
  const found = isRepeated ? await lookup.find(content, last, signal).catch(explain) : undefined;
  try {
    // Without a connection it doesn't even go out.
    if (!found && !isInternetDisconnected()) void remember({ written, last });
    const result = found ?? (await send(content, signal));
    void remember();
    return result;
  } catch (error) {
    // It was refused. What fails in another way may have arrived.
    if (error instanceof ApiError && !isPassingFailure(error)) void remember();
    throw error;
  }
}

function explain(error: unknown): never {
  if (!isPassingFailure(error)) throw error;
  throw new ExplainedError("معلوم نشد ارسال قبلی رسیده است یا نه؛ پس دوباره ارسال نشد. کمی بعد امتحان کنید.");
}

/** The newest of some items, if it is the wanted one: an older one may only look the same. */
export function findNewest<Item extends { readonly id: number }>(
  items: readonly Item[],
  isWanted: (item: Item) => boolean,
): Item | undefined {
  const newest = items.toSorted((one, other) => other.id - one.id)[0];
  return newest && isWanted(newest) ? newest : undefined;
}
