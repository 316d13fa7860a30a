import { useEffect, useEffectEvent } from "react";
import { DueTimer } from "../../platform/timers/due_timer";

/** Calls the listener when the first of the moments that are still to come has come. */
export function useDue(moments: readonly number[], listener: () => unknown): void {
  const tell = useEffectEvent(listener);
  const next = Math.min(...moments.filter((moment) => moment > Date.now()));
  useEffect(() => {
    if (next === Number.POSITIVE_INFINITY) return;
    const timer = new DueTimer(() => (Date.now() < next ? timer.set([next]) : tell()));
    timer.set([next]);
    return () => timer.stop();
  }, [next]);
}
