import { type RefObject, useEffect, useRef } from "react";
import { nextPaint } from "../screen/next_paint";

/**
 * Once this part of a card has opened, brings the card into view, at most until its upper edge is at the top. One that
 * is open from the start stays where it is.
 */
export function useOpenedInView(part: RefObject<HTMLElement | null>, open: boolean): void {
  const wasOpen = useRef(open);
  useEffect(() => {
    const hasOpened = open && !wasOpen.current;
    wasOpen.current = open;
    if (!hasOpened) return;
    let isWanted = true;
    const opening = part.current!.getAnimations().map(({ finished }) => finished);
    void Promise.allSettled(opening)
      // The list around it learns its height with the next picture.
      .then(nextPaint)
      .then(() => {
        const card = isWanted && part.current?.parentElement;
        if (card) card.scrollIntoView({ block: "nearest", behavior: "smooth" });
      });
    return () => {
      isWanted = false;
    };
  }, [part, open]);
}
