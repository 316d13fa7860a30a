import { type RefObject, useLayoutEffect } from "react";
import { nextPaint } from "./next_paint";

/**
 * Takes what an element holds out of reach. Each element in it gets a new style for that, so what lies over it by now is
 * shown first; with nothing over it, it must happen at once.
 */
export function useInert(element: RefObject<HTMLElement | null>, isInert: boolean, atOnce = false): void {
  // Its end comes before any effect of the same drawing, which may give the focus back to what it holds.
  useLayoutEffect(() => {
    if (!isInert) return;
    const held = element.current!;
    let isWanted = true;
    const hold = () => {
      if (isWanted) held.inert = true;
    };
    if (atOnce) hold();
    else void nextPaint().then(hold);
    return () => {
      isWanted = false;
      held.inert = false;
    };
  }, [element, isInert, atOnce]);
}
