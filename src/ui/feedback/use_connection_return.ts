import { type RefObject, useEffect, useRef, useState } from "react";
import { onInternetConnected } from "../../platform/connectivity/connectivity";
import { useInView } from "../screen/use_in_view";

/**
 * Tries again what has failed once a connection is back and the user sees the element that gets the ref. Out of sight a
 * video would begin to sound, and the clock of an exam to run.
 */
export function useConnectionReturn(retry: (() => unknown) | undefined): RefObject<HTMLDivElement | null> {
  const view = useRef<HTMLDivElement>(null);
  const [isDue, setDue] = useState(false);
  useEffect(() => {
    const sight = new IntersectionObserver((entries) => {
      if (!entries.at(-1)!.isIntersecting) return;
      sight.disconnect();
      setDue(true);
    });
    const stopWaiting = onInternetConnected(() => sight.observe(view.current!));
    return () => {
      stopWaiting();
      sight.disconnect();
    };
  }, []);
  useInView(() => {
    setDue(false);
    return retry?.();
  }, isDue);
  return view;
}
