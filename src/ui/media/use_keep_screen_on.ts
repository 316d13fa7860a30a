import { useEffect } from "react";
import { handleGlobalException } from "../../core/logging/handle_global_exception";

/** Keeps the display from going dark while the screen is open: for texts that are read for long, and for videos. */
export function useKeepScreenOn(isNeeded = true): void {
  useEffect(() => {
    if (!isNeeded) return;
    let isOpen = true;
    let lock: WakeLockSentinel | undefined;
    // The browser gives the lock back whenever the app goes out of view.
    const keepOn = async () => {
      if (document.visibilityState !== "visible") return;
      try {
        lock = await navigator.wakeLock?.request("screen");
        if (!isOpen) await lock?.release();
      } catch (error) {
        handleGlobalException(error);
      }
    };
    void keepOn();
    document.addEventListener("visibilitychange", keepOn);
    return () => {
      isOpen = false;
      document.removeEventListener("visibilitychange", keepOn);
      void lock?.release();
    };
  }, [isNeeded]);
}
