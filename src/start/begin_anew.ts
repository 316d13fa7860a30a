import { appNavigator } from "../core/navigation/navigation";
import type { Route, ScreenTarget } from "../core/navigation/navigator";
import { canKeepFiles } from "../platform/files/can_keep_files";
import { isReplaced } from "../platform/newer_build/is_replaced";
import { storageClosed } from "../platform/settings_storage/browser_settings_storage";
import { screens } from "../screens";
import { openTarget } from "../ui/screen/open_target";

const shortestStay = 60_000;

/**
 * Has the app begin anew, with the screen that is open, or was to open, where this window can't go on.
 * - A new build takes the place of the files that this window has not loaded yet, and of its databases: on the server,
 *   where the phone doesn't have them, or on the phone, when it is started in another window.
 * - After some hours in the background, iPhones close the app's databases and files for good.
 */
export function beginAnewWhereNeeded(): void {
  const hasBegunAnew = openKeptScreen();
  window.addEventListener("vite:preloadError", async () => {
    // While a host's servers don't all have the same build, this would go on and on.
    if (hasBegunAnew && performance.now() < shortestStay) return;
    if (await isReplaced()) await beginAnew();
  });
  navigator.serviceWorker?.addEventListener("controllerchange", beginAnew);
  window.addEventListener(storageClosed, async () => {
    // In a private window the databases are in the window's own memory, and would end with it.
    if (await canKeepFiles()) await beginAnew();
  });
}

async function beginAnew(): Promise<void> {
  // What the user fills in or chooses for another screen would be lost.
  if (appNavigator().state.some(isAwaited)) await untilFirstScreen();
  keepScreen();
  location.reload();
}

export const isAwaited = ({ kind, name }: Route) =>
  kind === "screen" && screens[name as keyof typeof screens].isAwaited;

async function untilFirstScreen(): Promise<void> {
  const navigator = appNavigator();
  while (navigator.state.length > 1) {
    await new Promise<void>((happen) => {
      const stop = navigator.subscribe(() => {
        stop();
        happen();
      });
    });
    // The browser's history follows the screens, and its steps would call a reload off.
    await new Promise((settle) => setTimeout(settle, 1000));
  }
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
