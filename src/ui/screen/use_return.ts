import { useEffect, useEffectEvent } from "react";

/**
 * Calls the listener when the user comes back to this window, from another app or from another window of this one, where
 * he may have changed what it shows. Two windows side by side are both in view, so the focus tells it too.
 */
export function useReturn(listener: () => unknown): void {
  const tell = useEffectEvent(listener);
  useEffect(() => {
    // It may have opened out of sight.
    let isAway = document.hidden;
    const look = ({ type }: Event) => {
      const hasLeft = document.hidden || type === "blur";
      if (isAway && !hasLeft) tell();
      isAway = hasLeft;
    };
    document.addEventListener("visibilitychange", look);
    window.addEventListener("blur", look);
    window.addEventListener("focus", look);
    return () => {
      document.removeEventListener("visibilitychange", look);
      window.removeEventListener("blur", look);
      window.removeEventListener("focus", look);
    };
  }, []);
}
