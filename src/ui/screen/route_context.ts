import { createContext, useContext, useEffect, useEffectEvent } from "react";
import type { Route } from "../../core/navigation/navigator";

export const RouteContext = createContext<Route | undefined>(undefined);

/** The screen, dialog or sheet that the component stands in: what closes it and gives its result. */
export function useRoute<Result = unknown>(): Route<Result> {
  const route = useContext(RouteContext);
  if (!route) throw new Error("useRoute is used outside of the navigator");
  return route as Route<Result>;
}

/** While `active`, the system's back runs `onBack` in place of closing the screen. */
export function useBackGuard(active: boolean, onBack: () => void): void {
  const route = useRoute();
  const goBack = useEffectEvent(onBack);
  useEffect(() => {
    if (!active) return;
    return route.addBackGuard(() => {
      goBack();
      return false;
    });
  }, [active, route]);
}
