import { appNavigator } from "../../core/navigation/navigation";
import type { Route } from "../../core/navigation/navigator";

/**
 * For what goes on from a screen after a wait: the azan may have come over it meanwhile, and must neither hide what
 * opens next nor make way for it. Gives whether the screen is still open.
 */
export function untilOnTop(route: Pick<Route, "isOnTop" | "isOpen">): Promise<boolean> {
  return new Promise((resolve) => {
    const look = () => {
      if (route.isOpen && !route.isOnTop) return;
      stop();
      resolve(route.isOpen);
    };
    const stop = appNavigator().subscribe(look);
    look();
  });
}
