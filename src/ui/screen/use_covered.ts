import { useEffect, useEffectEvent } from "react";
import { appNavigator } from "../../core/navigation/navigation";
import { useRoute } from "./route_context";

/** Calls the listener when another screen covers this one: for what must not go on unseen. */
export function useCovered(listener: () => void): void {
  const route = useRoute();
  const tell = useEffectEvent(listener);
  useEffect(() => {
    const navigator = appNavigator();
    return navigator.subscribe(() => {
      const above = navigator.state.slice(navigator.state.indexOf(route) + 1);
      if (above.some(({ kind }) => kind === "screen")) tell();
    });
  }, [route]);
}
