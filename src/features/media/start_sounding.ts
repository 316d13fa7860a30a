type Pause = () => void;

let pauseLast: Pause | undefined;

const otherWindows = globalThis.document && new BroadcastChannel("sounding");
otherWindows?.addEventListener("message", () => pauseLast?.());

/**
 * One sound at a time: whatever begins to play or to record says so here and is paused when the next one begins,
 * also in another window of the app. `pause` is the same function each time, and does no harm when it comes late.
 */
export function startSounding(pause: Pause): void {
  if (pauseLast !== pause) pauseLast?.();
  pauseLast = pause;
  otherWindows?.postMessage("started");
}
