import { type CSSProperties, type PointerEvent, type RefObject, useEffect, useRef, useState } from "react";

interface Drag {
  readonly from: number;
  readonly to: number;
  /** In px to the right: how far the finger has taken the item, and how far it is to the next place. */
  readonly distance: number;
  readonly step: number;
}

interface DragOrderOptions {
  /** Items before the first and from the end on keep their places. */
  readonly first: number;
  readonly end: number;
  readonly onMove: (from: number, to: number) => void;
}

/** A finger rests this long on an item to lift it, and may wander this far meanwhile. */
const [holdTime, tolerance] = [250, 8];
/** This near to its edge, the row scrolls along. */
const edge = 40;

/**
 * Lets the items of a row be dragged to another place: with the mouse at once, with a finger after a moment's hold,
 * because its first move scrolls. The items are equally wide; each gets the props for its place.
 */
export function useDragOrder(row: RefObject<HTMLElement | null>, { first, end, onMove }: DragOrderOptions) {
  const [drag, setDrag] = useState<Drag>();
  const press = useRef<{ listening: AbortController; lifted: boolean }>(undefined);

  useEffect(() => {
    // Has to listen before the finger comes down: the browser does not ask later.
    const keepStill = (event: TouchEvent) => press.current?.lifted && event.preventDefault();
    const element = row.current!;
    element.addEventListener("touchmove", keepStill, { passive: false });
    return () => {
      element.removeEventListener("touchmove", keepStill);
      press.current?.listening.abort();
    };
  }, [row]);

  const startPress = (
    from: number,
    { currentTarget: item, clientX, pointerType }: PointerEvent<HTMLElement>,
  ) => {
    const list = row.current!;
    const neighbour = (item.nextElementSibling ?? item.previousElementSibling) as HTMLElement;
    const step = neighbour.offsetLeft - item.offsetLeft;
    const forwards = item.nextElementSibling ? step : -step;
    const startX = clientX + list.scrollLeft;
    let pointerX = clientX;
    let to = from;

    press.current?.listening.abort();
    const listening = new AbortController();
    const { signal } = listening;
    const current = { listening, lifted: false };
    press.current = current;

    const follow = () => {
      const steps = (pointerX + list.scrollLeft - startX) / forwards;
      const kept = Math.min(Math.max(steps, first - from), end - 1 - from);
      to = from + Math.round(kept);
      setDrag({ from, to, distance: kept * forwards, step: forwards });
    };
    const scrollAtEdge = () => {
      if (signal.aborted) return;
      const { left, right } = list.getBoundingClientRect();
      const pull = pointerX < left + edge ? -6 : pointerX > right - edge ? 6 : 0;
      if (pull !== 0) {
        list.scrollLeft += pull;
        follow();
      }
      requestAnimationFrame(scrollAtEdge);
    };
    const lift = () => {
      if (signal.aborted) return;
      current.lifted = true;
      follow();
      scrollAtEdge();
    };
    const drop = () => {
      listening.abort();
      if (!current.lifted) return;
      current.lifted = false;
      setDrag(undefined);
      ignoreNextClick();
      if (to !== from) onMove(from, to);
    };

    if (pointerType !== "mouse") setTimeout(lift, holdTime);
    const move = (event: globalThis.PointerEvent) => {
      pointerX = event.clientX;
      if (current.lifted) follow();
      else if (Math.abs(pointerX - clientX) < tolerance) return;
      else if (pointerType === "mouse") lift();
      else listening.abort();
    };
    window.addEventListener("pointermove", move, { signal });
    window.addEventListener("pointerup", drop, { signal });
    window.addEventListener("pointercancel", drop, { signal });
  };

  return (place: number) => ({
    style: drag && ({ translate: `${shiftOf(place, drag)}px` } satisfies CSSProperties),
    "data-lifted": drag?.from === place || undefined,
    onPointerDown: (event: PointerEvent<HTMLElement>) => {
      if (event.button === 0 && place >= first && place < end) startPress(place, event);
    },
  });
}

/** The others make room for the item that is being dragged. */
function shiftOf(place: number, { from, to, distance, step }: Drag): number {
  if (place === from) return distance;
  if (place > from && place <= to) return -step;
  if (place < from && place >= to) return step;
  return 0;
}

/** Letting go of an item is no tap on it. */
function ignoreNextClick(): void {
  const listening = new AbortController();
  const options = { capture: true, once: true, signal: listening.signal };
  window.addEventListener("click", (event) => event.stopPropagation(), options);
  setTimeout(() => listening.abort(), 50);
}
