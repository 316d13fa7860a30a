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
    // Timers pause while the app is in the background; the clock does not.
    const end = performance.now() + left * 1000;
    const timer = setInterval(() => {
      const now = Math.max(0, Math.round((end - performance.now()) / 1000));
      setLeft(now);
      if (now > 0) return;
      clearInterval(timer);
      latestEnd.current?.();
    }, 1000);
    return () => clearInterval(timer);
  }, []);

  return <time>{format(left)}</time>;
}
