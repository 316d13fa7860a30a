import { useRef } from "react";
import { text } from "../../l10n/first_texts";
import { isForWantOfRoom } from "../../platform/database/database";
import { showToastMessage } from "../feedback/toast";

/**
 * Runs an action once at a time: while its promise is open, further calls do nothing. What a full phone keeps it from is
 * told here, unless it tells that itself.
 */
export function useSingleRun(action: (() => unknown) | undefined): () => void {
  const running = useRef(false);
  return () => {
    if (running.current) return;
    const result = action?.();
    if (!(result instanceof Promise)) return;
    running.current = true;
    result
      .finally(() => {
        running.current = false;
      })
      .catch((error) => {
        if (!isForWantOfRoom(error)) throw error;
        showToastMessage(text("device_full"));
      });
  };
}
