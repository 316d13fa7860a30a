import { useEffect, useEffectEvent, useSyncExternalStore } from "react";
import { appNavigator } from "../../core/navigation/navigation";
import { useRoute } from "./route_context";

/**
 * Runs when the screen opens, and again each time that the user comes back to it from what lay above. For one of
 * several tabs, `isShown` says whether it is the one in sight.
 */
export function useInView(action: () => unknown, isShown = true): void {
  const route = useRoute();
  const act = useEffectEvent(action);
  const isInView = useSyncExternalStore(appNavigator().subscribe, () => route.isOnTop) && isShown;
  useEffect(() => {
    if (isInView) void act();
  }, [isInView]);
}
