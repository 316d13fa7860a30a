import { useEffect, useRef } from "react";
import { onInternetConnected } from "../../platform/connectivity/connectivity";

/** Tries again what has failed as soon as a connection comes back. */
export function useConnectionReturn(retry: (() => unknown) | undefined): void {
  const latest = useRef(retry);
  latest.current = retry;
  useEffect(() => onInternetConnected(() => void latest.current?.()), []);
}
