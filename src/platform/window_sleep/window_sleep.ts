/**
 * A browser lets a window stand still that is long out of sight, or whose user has gone on to another site and may step
 * back. What the window holds then, all others wait for. Safari tells only of the second, and others of both at once.
 */
const sleepEvents = ["freeze", "pagehide"];
const wakeEvents = ["resume", "pageshow"];

/**
 * Calls the listener each time the window is about to stand still, with a promise for the moment when it is back. What
 * this returns ends that.
 */
export function onSleep(listener: (awake: Promise<void>) => void): () => void {
  let isAsleep = false;
  return listen(sleepEvents, async () => {
    if (isAsleep) return;
    isAsleep = true;
    const awake = new Promise<void>((resolve) => {
      const stop = listen(wakeEvents, () => {
        stop();
        resolve();
      });
    });
    listener(awake);
    await awake;
    isAsleep = false;
  });
}

function listen(events: readonly string[], listener: () => void): () => void {
  const tell = (event: Event) => {
    // A page that is not kept ends, and one that was not kept has just begun.
    if ((event as Partial<PageTransitionEvent>).persisted !== false) listener();
  };
  // Some of them reach only the document, and the window on their way there.
  for (const event of events) globalThis.addEventListener?.(event, tell, true);
  return () => {
    for (const event of events) globalThis.removeEventListener?.(event, tell, true);
  };
}
