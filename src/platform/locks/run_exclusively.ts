import { onSleep } from "../window_sleep/window_sleep";

const last = new Map<string, Promise<unknown>>();

/**
 * Does the work when no other work of this name is under way, in any window of the app. Without the browser's
 * locks (a page without https, tests) this window alone is looked after.
 */
export async function runExclusively<T>(name: string, work: () => Promise<T>): Promise<T> {
  if (globalThis.navigator?.locks) return runLocked(name, work);
  const result = (last.get(name) ?? Promise.resolve()).then(work, work);
  last.set(name, result);
  return result;
}

/**
 * A window that the browser lets stand still would keep its locks. It leaves its turn to the others, which would
 * otherwise stand still as well, and ends its work when it is back.
 */
async function runLocked<T>(name: string, work: () => Promise<T>): Promise<T> {
  const sleeping = new AbortController();
  const { signal } = sleeping;
  const turn: { result?: Promise<T>; next?: Promise<void> } = {};
  const stopListening = onSleep((awake) => {
    turn.next = awake;
    sleeping.abort();
  });
  try {
    await navigator.locks.request(name, { signal }, () => {
      turn.result = work();
      return Promise.race([turn.result, new Promise((leave) => signal.addEventListener("abort", leave))]);
    });
  } catch (error) {
    if (!signal.aborted) throw error;
  } finally {
    stopListening();
  }
  if (turn.result) return turn.result;
  await turn.next;
  return runLocked(name, work);
}
