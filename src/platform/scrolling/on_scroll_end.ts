/** Nothing moves any more after so many milliseconds without a step. */
const longestStep = 100;

/**
 * Calls the listener whenever an element has come to rest. Safari before iOS 26.2 doesn't tell that: there it rests when
 * it hasn't moved for a moment and no finger holds it.
 */
export function onScrollEnd(element: HTMLElement, listener: () => void): () => void {
  const listening = new AbortController();
  const options = { signal: listening.signal, passive: true };
  if ("onscrollend" in window) {
    element.addEventListener("scrollend", listener, options);
    return () => listening.abort();
  }
  let rest: ReturnType<typeof setTimeout> | undefined;
  let isHeld = false;
  const wait = () => {
    clearTimeout(rest);
    if (!isHeld) rest = setTimeout(listener, longestStep);
  };
  const followFinger = ({ touches }: TouchEvent) => {
    isHeld = touches.length > 0;
    wait();
  };
  element.addEventListener("scroll", wait, options);
  for (const type of ["touchstart", "touchend", "touchcancel"] as const) {
    element.addEventListener(type, followFinger, options);
  }
  return () => {
    listening.abort();
    clearTimeout(rest);
  };
}
