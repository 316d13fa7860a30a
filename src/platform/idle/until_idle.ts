/** Settles when the browser has nothing to do, `longestWait` milliseconds later at the latest. */
export const untilIdle = (longestWait: number): Promise<void> =>
  new Promise((resolve) => {
    // No Safari can tell.
    if (!globalThis.requestIdleCallback) setTimeout(resolve);
    else requestIdleCallback(() => resolve(), { timeout: longestWait });
  });
