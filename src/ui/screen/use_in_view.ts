import { useEffect, useRef, useSyncExternalStore } from "react";
import { appNavigator } from "../../core/navigation/navigation";
import { useRoute } from "./route_context";

/** Runs when the screen opens, and again each time that the user comes back to it from what lay above. */
export function useInView(action: () => unknown): void {
  const route = useRoute();
  const latest = useRef(action);
  latest.current = action;
  const isOnTop = useSyncExternalStore(appNavigator().subscribe, () => route.isOnTop);
  useEffect(() => {
    if (isOnTop) void latest.current();
  }, [isOnTop]);
}
