import { countEntries, followEntries } from "../core/navigation/browser_history";
import { appNavigator } from "../core/navigation/navigation";
import type { ScreenTarget } from "../core/navigation/navigator";
import { openTarget } from "../ui/screen/open_target";
import { isAwaited } from "./resolve_screen";

interface LeftPage {
  /** What lay over the main page. */
  readonly target?: ScreenTarget;
  /** Of the browser's history. */
  readonly entries: number;
  readonly time: number;
}

interface KeptPage {
  readonly target?: ScreenTarget;
  readonly hasBegunAnew?: boolean;
}

const key = "left_app_page";

/** By so many milliseconds the clocks of two pages may differ. */
const tolerance = 500;

/** They would open again as something else: the next start saves a new note that is complete, and the azan is over. */
const passing = ["NewNoteScreen", "AzanRingScreen"];

/** Their place is where they were read, not where they were opened. */
const readers = [
  "QuranReaderScreen",
  "prayer_details",
  "mafatih_details",
  "sahifeh_details",
  "nahjolbalaghe_details",
  "sahifeh_kamel_detail",
];

/** The sign-in form awaits it, but it also signs in without: its user leaves it to read the code in his messages. */
const codeScreen = "VerificationCodeScreen";

/** What is to open again, until it does. */
let leftScreen: ScreenTarget | undefined;
/** What has opened the app, until it is about to open its screen. */
let waitingLink: string | undefined;

/**
 * Brings back the screen that the user was on, where a page takes the place of the one that he left:
 * - Some browsers load a link that comes from outside in the window where the app runs, which ends all that goes on
 *   there. Back leads to that screen from what the link opens.
 * - He comes back from another page, or to a window that the phone had closed in the background.
 * - The app has begun anew by itself, which is what this gives back.
 *
 * Called before the first screen opens.
 */
export function takeLeftPage(launchLink: string | undefined): boolean {
  waitingLink = launchLink;
  const left: LeftPage | null = JSON.parse(sessionStorage.getItem(key) ?? "null");
  sessionStorage.removeItem(key);
  const { target, hasBegunAnew = false, ...entry }: KeptPage = history.state ?? {};
  history.replaceState(entry, "");
  window.addEventListener("pagehide", notePage);
  document.addEventListener("visibilitychange", () => document.hidden && notePage());

  // A page that was left before this one was asked for had another one in its place meanwhile.
  const isNext = left !== null && left.time >= performance.timeOrigin - tolerance;
  const [navigation] = performance.getEntriesByType("navigation") as PerformanceNavigationTiming[];
  if (navigation?.type === "back_forward") {
    // Of a page that is left for another site, Chromium doesn't take any more what it writes into the entry.
    leftScreen = left?.entries === countEntries() ? left.target : target;
  } else if (navigation?.type === "reload") {
    // Whoever loads the app again himself, or signs in as another user, begins at the main page.
    if (hasBegunAnew || !isNext) leftScreen = target;
  } else if (isNext && launchLink !== undefined) {
    followEntries(left.entries);
    leftScreen = left.target;
  }
  return hasBegunAnew;
}

/** Called right before the link opens: what lies below its screen is drawn once the user goes back there. */
export function reopenLeftScreen(): void {
  waitingLink = undefined;
  if (!leftScreen) return;
  const { screen, values } = leftScreen;
  // Here and not where it is noted: an earlier build may have left it.
  if (readers.includes(screen))
    Object.assign(values as object, { place: undefined, passage: undefined, goesOn: true });
  appNavigator().expectScreen(screen);
  openTarget(leftScreen);
  leftScreen = undefined;
}

/** For the page that comes next, which takes the note, and in the history's entry for whoever goes back from there. */
function notePage(): void {
  const target = findTarget();
  const left: LeftPage = { target, entries: countEntries(), time: Date.now() };
  sessionStorage.setItem(key, JSON.stringify(left));
  history.replaceState({ ...history.state, target }, "");
}

/** Loads the app again, and has it begin where it is. */
export function reloadPage(): void {
  const address = waitingLink === undefined ? "" : `/?link=${encodeURIComponent(waitingLink)}`;
  history.replaceState({ ...history.state, target: findTarget(), hasBegunAnew: true }, "", address);
  location.reload();
}

function findTarget(): ScreenTarget | undefined {
  const [, ...others] = appNavigator().state;
  const screen = others.findLast(
    (route) =>
      route.kind === "screen" &&
      !passing.includes(route.name) &&
      (!isAwaited(route) || route.name === codeScreen) &&
      isPlain(route.content),
  );
  if (!screen) return leftScreen;
  return { screen: screen.name, values: screen.content } as ScreenTarget;
}

/** Whether a text can keep it: what else a screen was opened with, such as a function, ends with the page. */
function isPlain(value: unknown): boolean {
  if (typeof value !== "object" || value === null) return typeof value !== "function";
  const isRecord = [Object.prototype, Array.prototype].includes(Object.getPrototypeOf(value));
  return isRecord && Object.values(value).every(isPlain);
}
