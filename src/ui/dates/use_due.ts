import { useEffect, useEffectEvent, useReducer } from "react";
import { DueTimer } from "../../platform/timers/due_timer";

/** Draws the component anew each time that one of the moments has come, and tells the listener. */
export function useDue(moments: readonly (number | undefined)[], listener?: () => unknown): void {
  const [, draw] = useReducer((draws: number) => draws + 1, 0);
  const tell = useEffectEvent(() => {
    draw();
    void listener?.();
  });
  const now = Date.now();
  const next = Math.min(...moments.map((moment = 0) => (moment > now ? moment : Number.POSITIVE_INFINITY)));
  useEffect(() => {
    if (next === Number.POSITIVE_INFINITY) return;
    // It also checks before its time.
    const timer = new DueTimer(() => (Date.now() < next ? timer.set([next]) : tell()));
    timer.set([next]);
    return () => timer.stop();
  }, [next]);
}
