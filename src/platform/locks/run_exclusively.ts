const last = new Map<string, Promise<unknown>>();

/**
 * Does the work when no other work of this name is under way, in any window of the app. Without the browser's
 * locks (a page without https, tests) this window alone is looked after.
 */
export async function runExclusively<T>(name: string, work: () => Promise<T>): Promise<T> {
  if (globalThis.navigator?.locks) return (await navigator.locks.request(name, work)) as T;
  const result = (last.get(name) ?? Promise.resolve()).then(work, work);
  last.set(name, result);
  return result;
}
