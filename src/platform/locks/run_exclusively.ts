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
 * A browser freezes a window that is long out of sight, with all its locks. It leaves its turn to the others, which
 * would otherwise stand still as well, and ends its work when it is back.
 */
async function runLocked<T>(name: string, work: () => Promise<T>): Promise<T> {
  const freezing = new AbortController();
  const { signal } = freezing;
  const turn: { result?: Promise<T> } = {};
  const freeze = () => freezing.abort();
  globalThis.document?.addEventListener("freeze", freeze);
  try {
    await navigator.locks.request(name, { signal }, () => {
      turn.result = work();
      return Promise.race([turn.result, new Promise((leave) => signal.addEventListener("abort", leave))]);
    });
  } catch (error) {
    if (!signal.aborted) throw error;
  } finally {
    globalThis.document?.removeEventListener("freeze", freeze);
  }
  if (turn.result) return turn.result;
  await new Promise((resume) => document.addEventListener("resume", resume, { once: true }));
  return runLocked(name, work);
}
