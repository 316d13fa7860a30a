import { appNavigator } from "../core/navigation/navigation";
import type { ScreenTarget } from "../core/navigation/navigator";
import { openTarget } from "../ui/screen/open_target";
import { isAwaited } from "./leave_replaced_build";

interface LeftScreen {
  readonly target: ScreenTarget;
  readonly time: number;
}

const key = "left_screen";

/** By so many milliseconds the clocks of two pages may differ. */
const tolerance = 500;

/**
 * Some browsers load a link that comes from outside in the window where the app runs, which ends all that is open there.
 * The screen that the user was on opens again, so that back leads there from what the link opens.
 */
export function returnToLeftScreen(launchLink: string | undefined): void {
  const left: LeftScreen | undefined = JSON.parse(sessionStorage.getItem(key) ?? "null") ?? undefined;
  sessionStorage.removeItem(key);
  // A page that was left before this one was asked for had another in its place meanwhile.
  if (launchLink !== undefined && left && left.time > performance.timeOrigin - tolerance)
    openTarget(left.target);
  window.addEventListener("pagehide", () => {
    const [, ...others] = appNavigator().state;
    const screen = others.findLast(
      (route) => route.kind === "screen" && !isAwaited(route) && isPlain(route.content),
    );
    if (!screen) return;
    const target = { screen: screen.name, values: screen.content };
    sessionStorage.setItem(key, JSON.stringify({ target, time: Date.now() }));
  });
}

/** Whether a text can keep it: what else a screen was opened with, such as a function, ends with the page. */
function isPlain(value: unknown): boolean {
  if (typeof value !== "object" || value === null) return typeof value !== "function";
  const isRecord = [Object.prototype, Array.prototype].includes(Object.getPrototypeOf(value));
  return isRecord && Object.values(value).every(isPlain);
}
