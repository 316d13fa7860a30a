import { appNavigator } from "../core/navigation/navigation";
import type { ScreenName } from "../core/navigation/navigator";
import { isReplaced } from "../platform/newer_build/is_replaced";

interface OpenScreen {
  readonly name: ScreenName;
  readonly content: unknown;
}

/**
 * A new build on the server takes the place of the files that this window has not loaded yet, unless the phone has
 * them. When one of them is wanted, the app begins anew, and opens the screen that it was wanted for.
 */
export function leaveReplacedBuild(): void {
  // Several servers may not have the same build yet: then another try is up to the user.
  let isRetry = openKeptScreen();
  window.addEventListener("vite:preloadError", async () => {
    const waits = isRetry;
    isRetry = false;
    if (waits || !(await isReplaced())) return;
    keepScreen();
    location.reload();
  });
}

/** The history's entry outlives the reload, and takes all that is plain data. */
function keepScreen(): void {
  const { name, content } = appNavigator().topScreen!;
  try {
    history.replaceState({ ...history.state, screen: { name, content } }, "");
  } catch {
    // What only the screen before it could hand over can't be opened alone.
  }
}

function openKeptScreen(): boolean {
  const { screen, ...state }: { screen?: OpenScreen } = history.state ?? {};
  if (!screen) return false;
  history.replaceState(state, "");
  appNavigator().openScreenNamed(screen.name, screen.content);
  return true;
}
