import { reportCaughtError } from "../core/logging/error_reporting";
import { countEntries, followEntries } from "../core/navigation/browser_history";
import { appNavigator } from "../core/navigation/navigation";
import type { ScreenTarget } from "../core/navigation/navigator";
import { homePageLoaded } from "../features/home/start";
import type { AudioItem } from "../features/media";
import { takeCutOffSound } from "../features/media/start";
import { openTarget } from "../ui/screen/open_target";
import { isAwaited } from "./begin_anew";

interface LeftPage {
  /** What lay over the main page. */
  readonly target?: ScreenTarget;
  /** Of the browser's history. */
  readonly entries: number;
  readonly time: number;
}

const key = "left_app_page";

/** By so many milliseconds the clocks of two pages may differ. */
const tolerance = 500;

/** What is written there is saved by the next start: it would open again as an empty one. */
const newNote = "NewNoteScreen";

/** What is to open again, until it does. */
let leftScreen: ScreenTarget | undefined;

/**
 * Some browsers load a link that comes from outside in the window where the app runs, which ends all that goes on there.
 * The screen that the user was on opens again, so that back leads there from what the link opens, and what played goes
 * on. Called before the first screen opens.
 */
export function takeLeftPage(launchLink: string | undefined): void {
  const left: LeftPage | null = JSON.parse(sessionStorage.getItem(key) ?? "null");
  sessionStorage.removeItem(key);
  const sound = takeCutOffSound();
  window.addEventListener("pagehide", notePage);
  // A page that was left before this one was asked for had another one in its place meanwhile.
  if (launchLink === undefined || !left || left.time < performance.timeOrigin - tolerance) return;
  followEntries(left.entries);
  leftScreen = left.target;
  if (sound) void playOn(sound).catch(reportCaughtError);
}

/** Called right before the link opens: what lies below its screen is drawn once the user goes back there. */
export function reopenLeftScreen(): void {
  if (!leftScreen) return;
  appNavigator().expectScreen(leftScreen.screen);
  openTarget(leftScreen);
  leftScreen = undefined;
}

async function playOn(sound: AudioItem): Promise<void> {
  await homePageLoaded();
  const { audioPlayer } = await import("../features/media");
  await audioPlayer().toggleAudioItemPlayback(sound);
}

function notePage(): void {
  const [, ...others] = appNavigator().state;
  const screen = others.findLast(
    (route) =>
      route.kind === "screen" && route.name !== newNote && !isAwaited(route) && isPlain(route.content),
  );
  const target = screen ? { screen: screen.name, values: screen.content } : leftScreen;
  sessionStorage.setItem(key, JSON.stringify({ target, entries: countEntries(), time: Date.now() }));
}

/** Whether a text can keep it: what else a screen was opened with, such as a function, ends with the page. */
function isPlain(value: unknown): boolean {
  if (typeof value !== "object" || value === null) return typeof value !== "function";
  const isRecord = [Object.prototype, Array.prototype].includes(Object.getPrototypeOf(value));
  return isRecord && Object.values(value).every(isPlain);
}
