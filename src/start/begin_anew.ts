import { appNavigator } from "../core/navigation/navigation";
import { canKeepFiles } from "../platform/files/can_keep_files";
import { isIphone } from "../platform/iphone/is_iphone";
import { isReplaced } from "../platform/newer_build/is_replaced";
import { storageClosed } from "../platform/settings_storage/browser_settings_storage";
import { isAwaited, isLoaded } from "./resolve_screen";
import { reloadPage } from "./return_to_left_page";

/** For so long, in milliseconds, the browser may still count a tap on the page before this one. */
const oldTapCounts = 10_000;

/**
 * Has the app begin anew, with the screen that is open, or was to open, where this window can't go on.
 * - A new build takes the place of the files that this window has not loaded yet, and of its databases: on the server,
 *   where the phone doesn't have them, or on the phone, when it is started in another window.
 * - Chromium before 154 and Firefox ask a server only once for a script. What a bad connection has kept from them then
 *   can't be had in this window any more.
 * - After some hours in the background, iPhones close the app's databases and files for good.
 */
export function beginAnewWhereNeeded(hasBegunAnew: boolean): void {
  window.addEventListener("vite:preloadError", async ({ payload }) => {
    // Where it doesn't help, as on a host that lacks a file, this would go on and on.
    if (hasBegunAnew && !isAskedFor()) return;
    // The first start asks for permissions by itself, and only once.
    if (isScreenThere()) await new Promise((open) => setTimeout(open, 5000));
    await beginAnew(isInUse, async () => (await isReplaced()) || (await isLostHere(payload)));
  });
  navigator.serviceWorker?.addEventListener("controllerchange", () => beginAnew());
  window.addEventListener(storageClosed, async () => {
    // Chromium also closes a database that finds no room on the phone, and opens it again for the next value.
    if (!isIphone()) return;
    // In a private window the databases are in the window's own memory, and would end with it.
    if (await canKeepFiles()) await beginAnew();
  });
}

/** Whether the user has just tapped for a screen that can't be had. */
const isAskedFor = () =>
  !isScreenThere() && navigator.userActivation.isActive && performance.now() > oldTapCounts;

const isScreenThere = () => isLoaded(appNavigator().topScreen!);

/** What the user fills in or chooses for another screen would be lost. */
const isChoosing = () => appNavigator().state.some(isAwaited);

/** What has failed runs beside the open screen, or was to come into it: there, too, he may be filling something in. */
const isInUse = () => isChoosing() || (appNavigator().state.length > 1 && isScreenThere());

/** Waits for the first screen as long as something would be lost, and asks then whether it is needed still. */
async function beginAnew(wouldLose = isChoosing, isNeeded = async () => true): Promise<void> {
  do {
    if (wouldLose()) await untilFirstScreen();
    if (!(await isNeeded())) return;
  } while (wouldLose());
  reloadPage();
}

/** Whether the server has a script that this window can't load. */
async function isLostHere({ message }: Error): Promise<boolean> {
  const [script] = /https?:.*\.js/.exec(message) ?? [];
  if (!script) return false;
  const { ok } = await fetch(script, { method: "HEAD", cache: "no-store" }).catch(() => Response.error());
  return (
    ok &&
    import(/* @vite-ignore */ script).then(
      () => false,
      () => true,
    )
  );
}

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
