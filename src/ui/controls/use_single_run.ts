import { useRef } from "react";

/** Runs an action once at a time: while its promise is open, further calls do nothing. */
export function useSingleRun(action: (() => unknown) | undefined): () => void {
  const running = useRef(false);
  return () => {
    if (running.current) return;
    const result = action?.();
    if (!(result instanceof Promise)) return;
    running.current = true;
    result.finally(() => {
      running.current = false;
    });
  };
}
