import { useEffect, useRef, useState } from "react";
import { formatCountdownClock } from "./format_countdown_clock";

interface CountdownProps {
  seconds: number;
  /** Called when it shows zero. */
  onEnd?: () => void;
  format?: (seconds: number) => string;
}

/** Counts down in the text around it from the moment it is first shown. Another `key` starts it anew. */
export function Countdown({ seconds, onEnd, format = formatCountdownClock }: CountdownProps) {
  const [left, setLeft] = useState(Math.max(0, Math.trunc(seconds)));
  const latestEnd = useRef(onEnd);
  latestEnd.current = onEnd;

  // biome-ignore lint/correctness/useExhaustiveDependencies: it runs once, from the seconds of the beginning
  useEffect(() => {
    if (left === 0) return;
    // Timers pause in the background, and other clocks than this one while the phone sleeps.
    const end = Date.now() + left * 1000;
    const look = () => {
      const now = Math.max(0, Math.round((end - Date.now()) / 1000));
      setLeft(now);
      if (now > 0) return;
      stop();
      latestEnd.current?.();
    };
    const timer = setInterval(look, 1000);
    document.addEventListener("visibilitychange", look);
    const stop = () => {
      clearInterval(timer);
      document.removeEventListener("visibilitychange", look);
    };
    return stop;
  }, []);

  return <time>{format(left)}</time>;
}
