/** The last lines stay in view for the time of this many pixels. */
const beyondEnd = 100;

/**
 * Moves a text up at an even pace until it has been read to its end. A finger on it holds it, and so does whatever
 * lies over it; moved by hand, it goes on from there. When `signal` ends it, the promise stays open.
 */
export function scrollEvenly(
  scroller: HTMLElement,
  pixelsPerMillisecond: number,
  signal: AbortSignal,
): Promise<void> {
  const rows = scroller.firstElementChild as HTMLElement;
  let isTouched = false;
  const followFinger = ({ touches }: TouchEvent) => {
    isTouched = touches.length > 0;
  };
  for (const event of ["touchstart", "touchend", "touchcancel"] as const) {
    scroller.addEventListener(event, followFinger, { signal, passive: true });
  }
  signal.addEventListener("abort", () => rows.style.removeProperty("transform"));

  let place = scroller.scrollTop;
  let shown = place;
  let last = performance.now();
  return new Promise((resolve) => {
    const move = (now: number) => {
      if (signal.aborted) return;
      const end = scroller.scrollHeight - scroller.clientHeight;
      const isMovedByHand = scroller.scrollTop !== shown;
      const isHeld = isTouched || scroller.closest("[inert], [aria-hidden=true]");
      if (isMovedByHand) place = scroller.scrollTop;
      else if (!isHeld) place += (now - last) * pixelsPerMillisecond;
      last = now;
      if (place >= end + beyondEnd) return resolve();
      // A scrolled text stands on whole pixels, on which a slow one would stutter: the rows make up for the rest.
      const rest = isMovedByHand || place >= end ? 0 : place % 1;
      if (!isMovedByHand) scroller.scrollTop = place - rest;
      rows.style.transform = rest ? `translateY(${-rest}px)` : "";
      shown = scroller.scrollTop;
      requestAnimationFrame(move);
    };
    requestAnimationFrame(move);
  });
}
