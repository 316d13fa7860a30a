import { type TouchEvent, useRef } from "react";

const shortestSwipe = 50;

/** Handlers that tell when a finger has moved aside over the element: 1 brings in what comes next, -1 what came before. */
export function useSwipe(onSwipe: (step: 1 | -1) => void) {
  const start = useRef<{ x: number; y: number }>(undefined);
  return {
    onTouchStart({ touches, target }: TouchEvent) {
      const { clientX: x, clientY: y } = touches[0]!;
      // Two fingers enlarge the page, and one then moves about in it.
      const isEnlarging = touches.length > 1 || window.visualViewport!.scale > 1;
      start.current = isEnlarging || scrollsAside(target as Element) ? undefined : { x, y };
    },
    onTouchEnd({ changedTouches, currentTarget }: TouchEvent) {
      const from = start.current;
      start.current = undefined;
      const { clientX, clientY } = changedTouches[0]!;
      // A menu may lie over it by now, and an iPhone that goes back has moved it away from under the finger.
      if (!from || !currentTarget.contains(document.elementFromPoint(clientX, clientY))) return;
      const [x, y] = [clientX - from.x, clientY - from.y];
      if (Math.abs(x) < Math.max(shortestSwipe, 2 * Math.abs(y))) return;
      const bringsNext = x > 0 === (getComputedStyle(currentTarget).direction === "rtl");
      onSwipe(bringsNext ? 1 : -1);
    },
    onTouchCancel() {
      start.current = undefined;
    },
  };
}

/** Whether a finger moves it aside, or a row that it lies in. */
function scrollsAside(touched: Element | null): boolean {
  if (!touched) return false;
  const canScroll = /auto|scroll/.test(getComputedStyle(touched).overflowX);
  return (canScroll && touched.scrollWidth > touched.clientWidth) || scrollsAside(touched.parentElement);
}
