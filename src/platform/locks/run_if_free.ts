/** Does the work, or nothing when work of this name is under way in any window of the app. */
export async function runIfFree<T>(name: string, work: () => Promise<T>): Promise<T | undefined> {
  const locks = globalThis.navigator?.locks;
  if (!locks) return work();
  return (await locks.request(name, { ifAvailable: true }, (lock) => lock && work())) ?? undefined;
}
