import { useEffect, useEffectEvent, useState } from "react";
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
  const end = useEffectEvent(() => onEnd?.());

  // biome-ignore lint/correctness/useExhaustiveDependencies: it runs once, from the seconds of the beginning
  useEffect(() => {
    if (left === 0) return void end();
    let rest = left * 1000;
    let seen = { steady: performance.now(), wall: Date.now(), hidden: false };
    const look = () => {
      const now = { steady: performance.now(), wall: Date.now(), hidden: document.hidden };
      const passed = now.steady - seen.steady;
      // This clock stands still while the phone sleeps, which it does out of sight. Anybody may set the other one.
      rest -= seen.hidden ? Math.max(passed, now.wall - seen.wall) : passed;
      seen = now;
      setLeft(Math.max(0, Math.round(rest / 1000)));
      if (rest >= 500) return;
      stop();
      end();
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
