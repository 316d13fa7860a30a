import { appNavigator } from "../core/navigation/navigation";
import type { ScreenTarget } from "../core/navigation/navigator";
import { isReplaced } from "../platform/newer_build/is_replaced";
import { openTarget } from "../ui/screen/open_target";

const shortestStay = 60_000;

/**
 * A new build on the server takes the place of the files that this window has not loaded yet, unless the phone has
 * them. When one of them is wanted, the app begins anew, and opens the screen that it was wanted for.
 */
export function leaveReplacedBuild(): void {
  const hasBegunAnew = openKeptScreen();
  window.addEventListener("vite:preloadError", async () => {
    // While a host's servers don't all have the same build, this would go on and on.
    if (hasBegunAnew && performance.now() < shortestStay) return;
    if (!(await isReplaced())) return;
    keepScreen();
    location.reload();
  });
}

/** The history's entry outlives the reload, and takes all that is plain data. */
function keepScreen(): void {
  const { name: screen, content: values } = appNavigator().topScreen!;
  try {
    history.replaceState({ ...history.state, target: { screen, values } }, "");
  } catch {
    // What only the screen before it could hand over can't be opened alone.
  }
}

function openKeptScreen(): boolean {
  const { target, ...state }: { target?: ScreenTarget } = history.state ?? {};
  if (!target) return false;
  history.replaceState(state, "");
  openTarget(target);
  return true;
}
