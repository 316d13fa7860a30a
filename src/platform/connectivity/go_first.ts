const name = "goes first on the network";

/** So many milliseconds at most what waits stands still: a window may be frozen in the middle of its work. */
const patience = 30_000;

/** Does work that the user waits for. What can wait leaves it the line to the network, in every window and worker. */
export function goFirst<T>(work: () => Promise<T>): Promise<T> {
  const result = work();
  const end = result.catch(() => {});
  globalThis.navigator?.locks?.request(name, { mode: "shared" }, () => end).catch(() => {});
  return result;
}

/** Before each piece of work that can wait: until nobody needs the network more. */
export async function letOthersGoFirst(): Promise<void> {
  const signal = AbortSignal.timeout(patience);
  await globalThis.navigator?.locks?.request(name, { signal }, () => {}).catch(() => {});
}
