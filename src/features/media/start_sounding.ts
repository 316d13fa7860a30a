interface Sounding {
  readonly pause: () => void;
  /** Goes on after a pause, for what can. */
  readonly play?: () => void;
}

let last: Sounding | undefined;

const otherWindows = globalThis.document && new BroadcastChannel("sounding");
otherWindows?.addEventListener("message", () => last?.pause());

/**
 * One sound at a time: whatever begins to play or to record says so here and is paused when the next one begins,
 * also in another window of the app. `pause` is the same function each time, and does no harm when it comes late.
 */
export function startSounding(pause: Sounding["pause"], play?: Sounding["play"]): void {
  if (last?.pause !== pause) last?.pause();
  last = { pause, play };
  otherWindows?.postMessage("started");
}

/** For what is closed and can't go on. */
export function endSounding(pause: Sounding["pause"]): void {
  if (last?.pause === pause) last = undefined;
}

/** What the buttons of headphones mean. */
export const lastSounding = (): Sounding | undefined => last;
