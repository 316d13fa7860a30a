/**
 * A browser lets a window stand still that is long out of sight, or whose user has gone on to another site and may step
 * back. What the window holds then, all others wait for. Safari tells only of the second, and others of both at once.
 */
const sleepEvents = ["freeze", "pagehide"];
const wakeEvents = ["resume", "pageshow"];

type SleepListener = (awake: Promise<void>) => void;

const listeners = new Set<SleepListener>();
let isFollowed = false;
/** While the window is about to stand still, or does. */
let awake: Promise<void> | undefined;

/**
 * Calls the listener each time the window is about to stand still, with a promise for the moment when it is back; also
 * one that comes when the window has heard of it already. What this returns ends that.
 */
export function onSleep(listener: SleepListener): () => void {
  if (!isFollowed) listen(sleepEvents, fallAsleep);
  isFollowed = true;
  listeners.add(listener);
  if (awake) tell(listener);
  return () => void listeners.delete(listener);
}

function fallAsleep(): void {
  awake ??= new Promise<void>((resolve) => {
    const stop = listen(wakeEvents, () => {
      stop();
      awake = undefined;
      resolve();
    });
    listeners.forEach(tell);
  });
}

/** A moment later, when the listener has what ends it, and so that none keeps the others from being told. */
function tell(listener: SleepListener): void {
  queueMicrotask(() => {
    if (awake && listeners.has(listener)) listener(awake);
  });
}

function listen(events: readonly string[], listener: () => void): () => void {
  const hear = (event: Event) => {
    // A page that is not kept ends, and one that was not kept has just begun.
    if ((event as Partial<PageTransitionEvent>).persisted !== false) listener();
  };
  // Some of them reach only the document, and the window on their way there.
  for (const event of events) globalThis.addEventListener?.(event, hear, true);
  return () => {
    for (const event of events) globalThis.removeEventListener?.(event, hear, true);
  };
}
