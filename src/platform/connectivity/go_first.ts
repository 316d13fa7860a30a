import { onSleep } from "../window_sleep/window_sleep";

const name = "goes first on the network";

/** So many milliseconds at most what can wait stands still, so that it gets on over the slowest line, too. */
const patience = 30_000;

/** Does work that the user waits for. What can wait leaves it the line to the network, in every window and worker. */
export function goFirst<T>(work: () => Promise<T>): Promise<T> {
  const result = work();
  const end = new Promise<void>((resolve) => {
    const stopListening = onSleep(() => resolve());
    result
      .catch(() => {})
      .then(() => {
        stopListening();
        resolve();
      });
  });
  globalThis.navigator?.locks?.request(name, { mode: "shared" }, () => end).catch(() => {});
  return result;
}

/** Before each piece of work that can wait: until nobody needs the network more. */
export async function letOthersGoFirst(): Promise<void> {
  const signal = AbortSignal.timeout(patience);
  await globalThis.navigator?.locks?.request(name, { signal }, () => {}).catch(() => {});
}
