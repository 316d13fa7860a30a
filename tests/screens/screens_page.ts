import axe from "axe-core";
import { appNavigator } from "../../src/core/navigation/navigation";
import type { ScreenTarget } from "../../src/core/navigation/navigator";
import { screens } from "../../src/screens";
import skeleton from "../../src/ui/lists/skeleton.module.css";
import { screenArguments } from "./screen_arguments";
import "../../src/main";

const isInView = (element: Element): boolean => {
  const { top, bottom, left, right } = element.getBoundingClientRect();
  return bottom > 0 && top < innerHeight && right > 0 && left < innerWidth && element.checkVisibility();
};

/** The animations of spinners, without their modules' names. */
const waiting = /^_(turn|pulse|sweep)_/;
/** What stands in the place of what loads. */
const greyShapes = `.${skeleton.box}, .${skeleton.line}`;

/** Something on top has not loaded yet. */
function isLoading(): boolean {
  const layers = document.querySelectorAll("[data-route]:not([aria-hidden])");
  const [top] = layers;
  if (layers.length !== 1 || !top!.hasAttribute("data-ready")) return true;
  const pictures = [...top!.querySelectorAll("img")].filter(({ complete }) => !complete);
  const spinners = top!
    .getAnimations({ subtree: true })
    .filter((animation) => animation instanceof CSSAnimation && waiting.test(animation.animationName))
    .map(({ effect }) => (effect as KeyframeEffect).target!);
  return [...pictures, ...spinners, ...top!.querySelectorAll(greyShapes)].some(isInView);
}

/** What moves or changes its colour is done with it at once. */
function endMotion(): void {
  for (const animation of document.getAnimations()) {
    if (animation.effect?.getComputedTiming().endTime !== Number.POSITIVE_INFINITY) animation.finish();
  }
}

/** Some frames follow each other in which nothing is on its way. */
async function settle(): Promise<void> {
  const end = performance.now() + 60_000;
  for (let restedFrames = 0; restedFrames < 3; restedFrames += 1) {
    await new Promise(requestAnimationFrame);
    endMotion();
    if (isLoading()) restedFrames = 0;
    if (performance.now() > end) throw new Error("It loads for ever");
  }
}

// By the width of a word axe tells letters from icons, whose colours it passes over. Persian letters are narrower
// in a word than alone, which it would take for icons.
CanvasRenderingContext2D.prototype.measureText = ({ length }) => ({ width: 30 * length }) as TextMetrics;

async function runAxe(rules?: string[]): Promise<string[]> {
  const { violations } = await axe.run(document, {
    resultTypes: ["violations"],
    preload: false,
    ...(rules && { runOnly: rules }),
  });
  return violations
    .filter(({ impact }) => impact === "serious" || impact === "critical")
    .flatMap(({ nodes }) => nodes.map(({ html, failureSummary }) => `${html}: ${failureSummary}`));
}

/** The faults of what is shown. One that is gone a moment later was of something on its way. */
async function findFaults(rules?: string[]): Promise<string[]> {
  if ((await runAxe(rules)).length === 0) return [];
  await settle();
  return runAxe(rules);
}

/** What a request gets in place of the service's answer. */
const troubles = {
  "a fault of the service": () => new Response("", { status: 500 }),
  "a page of a hotspot": () => new Response("<p>Sign in</p>", { headers: { "content-type": "text/html" } }),
  "no data": () => Response.json({ data: null }),
  "no answer": () => Promise.reject(new TypeError("Failed to fetch")),
};
export type Trouble = keyof typeof troubles;

let trouble: Trouble | undefined;
const fetchSoundly = window.fetch;
window.fetch = async (request, options) => {
  const { pathname } = new URL(request instanceof Request ? request.url : request, location.href);
  return trouble && /^\/(v\d|api)\//.test(pathname) ? troubles[trouble]() : fetchSoundly(request, options);
};

const scriptErrors: string[] = [];
addEventListener("error", ({ message }) => scriptErrors.push(message));
addEventListener("unhandledrejection", ({ reason }) => scriptErrors.push(String(reason)));

/** What the screen is opened with comes from a sound service. */
async function openScreen(name: string, meanwhile?: Trouble): Promise<void> {
  trouble = undefined;
  appNavigator().returnToFirstScreen();
  const makeArguments: (() => unknown) | undefined = Reflect.get(screenArguments, name);
  const values = await makeArguments?.();
  trouble = meanwhile;
  appNavigator().openTarget({ screen: name, values } as ScreenTarget);
}

/** Whether what lies on top holds more than a top bar. */
function showsSomething(): boolean {
  const layer = document.querySelector("[data-route]:not([aria-hidden])");
  const content = layer?.querySelector("main") ?? layer;
  return Boolean(content?.textContent.trim() || content?.querySelector("button, a, input, svg, img, canvas"));
}

async function checkScreen(name: string): Promise<string[]> {
  await openScreen(name);
  const navigator = appNavigator();
  const faults: string[] = [];
  const { dataset } = document.documentElement;
  while (true) {
    await settle();
    faults.push(...(await findFaults()));
    dataset.look = "dark";
    endMotion();
    faults.push(...(await findFaults(["color-contrast"])));
    dataset.look = "light";
    if (navigator.top?.kind === "screen") return faults;
    navigator.back();
  }
}

const visited = new Map<string, WeakRef<Element>>();

/** What the tests ask of this page, which is the app itself. */
export const screenTester = {
  names: Object.keys(screens),

  /** Opens a screen and gives what is wrong in it, and in the dialogs that it opens with, in both looks. */
  async check(name: string): Promise<string[]> {
    try {
      return await checkScreen(name);
    } catch (error) {
      return [String(error)];
    }
  },

  /** Opens a screen for which the service gives nothing usable, and tells how it leaves the user alone with that. */
  async checkInTrouble(name: string, trouble: Trouble): Promise<string[]> {
    scriptErrors.length = 0;
    try {
      await openScreen(name, trouble);
      await settle();
      return showsSomething() ? [...scriptErrors] : [...scriptErrors, "It shows nothing"];
    } catch (error) {
      return [...scriptErrors, String(error)];
    }
  },

  /** Opens a screen, and closes the one before. */
  async visit(name: string): Promise<void> {
    await openScreen(name);
    await settle();
    visited.set(name, new WeakRef(document.querySelector(`[data-route="${name}"]`)!));
  },

  /** The visited screens that are closed and in memory all the same. */
  findKept: (): string[] =>
    [...visited].filter(([, layer]) => layer.deref()?.isConnected === false).map(([name]) => name),
};

Object.assign(window, { screenTester });
