import {
  type Browser,
  type BrowserContext,
  type BrowserContextOptions,
  chromium,
  type Locator,
  type Page,
} from "playwright-core";
import { afterAll, afterEach, beforeAll, expect, inject } from "vitest";
import { chromiumPath, oldestChromium } from "../scripts/browsers";

const isOldest = chromiumPath() === oldestChromium;
/** A microphone that beeps, and that nobody has to allow. */
const microphone = ["--use-fake-device-for-media-stream", "--use-fake-ui-for-media-stream"];
/** The build that npm has lacks these, unlike that on phones. */
const missing = ["--enable-blink-features=CSSColor4,ViewTransition"];

let browser: Browser;
const contexts: BrowserContext[] = [];

beforeAll(async () => {
  browser = await chromium.launch({
    executablePath: chromiumPath(),
    args: isOldest ? [...microphone, ...missing] : microphone,
  });
});

afterEach(async () => {
  await Promise.all(contexts.splice(0).map((context) => context.close()));
});

afterAll(() => browser?.close());

/** A phone of its own, with nothing stored yet. */
export async function openPhone(options: BrowserContextOptions = {}): Promise<BrowserContext> {
  const context = await browser.newContext({
    baseURL: inject("address"),
    viewport: { width: 360, height: 800 },
    hasTouch: true,
    locale: "fa-IR",
    timezoneId: "Asia/Tehran",
    ...options,
  });
  contexts.push(context);
  // Without a screen, this one refuses them to everybody.
  if (isOldest && options.permissions?.includes("notifications")) {
    await context.addInitScript(() =>
      Object.defineProperty(Notification, "permission", { value: "granted" }),
    );
  }
  return context;
}

/** Opens a page of the test build on a fresh phone. */
export async function openPage(path = "/", options: BrowserContextOptions = {}): Promise<Page> {
  const page = await (await openPhone(options)).newPage();
  await page.goto(path);
  return page;
}

/** Types as a phone does, whose keyboard goes on composing the word until something ends it. */
export async function compose(page: Page, text: string): Promise<void> {
  const keyboard = await page.context().newCDPSession(page);
  for (let length = 1; length <= text.length; length += 1) {
    const composed = { text: text.slice(0, length), selectionStart: length, selectionEnd: length };
    await keyboard.send("Input.imeSetComposition", composed);
  }
}

/** Moves a finger over the page, slowly enough for the browser to follow it. */
export async function swipe(page: Page, from: { x: number; y: number }, to: { x: number; y: number }) {
  const session = await page.context().newCDPSession(page);
  const touch = (type: "touchStart" | "touchMove" | "touchEnd", ...touchPoints: { x: number; y: number }[]) =>
    session.send("Input.dispatchTouchEvent", { type, touchPoints });
  const steps = 10;
  await touch("touchStart", from);
  for (let step = 1; step <= steps; step++) {
    const share = step / steps;
    await touch("touchMove", {
      x: from.x + (to.x - from.x) * share,
      y: from.y + (to.y - from.y) * share,
    });
  }
  await touch("touchEnd");
}

/** Whether the user sees the middle of the element where it stands now. */
export const isInSight = (element: Locator): Promise<boolean> =>
  element.evaluate((element) => {
    const { x, y, width, height } = element.getBoundingClientRect();
    return element.contains(document.elementFromPoint(x + width / 2, y + height / 2));
  });

/** Whether the element ends above where the other begins. */
export async function isAbove(element: Locator, other: Locator): Promise<boolean> {
  const [box, limit] = await Promise.all([element.boundingBox(), other.boundingBox()]);
  return box!.y + box!.height <= limit!.y;
}

/**
 * Waits until no pager turns any more. A tap on something that still moves would scroll to it, and so take the pager
 * to yet another page.
 */
export async function pagersRest(page: Page): Promise<void> {
  // What turns it may be a tap, which counts a moment after the finger has left.
  await page.waitForTimeout(200);
  await page.waitForFunction(() =>
    [...document.querySelectorAll('[class*="pager"] > [aria-hidden="false"]')].every(
      (slot) => Math.abs(slot.getBoundingClientRect().x - slot.parentElement!.getBoundingClientRect().x) < 1,
    ),
  );
}

/** Waits until whatever opens or closes by transitions stands. */
export const transitionsEnd = (page: Page) =>
  page.waitForFunction(() => !document.getAnimations().some((motion) => motion instanceof CSSTransition));

/** Taps what opens a part of its page, and waits until that stands: a tap would miss what still moves. */
export async function unfold(button: Locator): Promise<void> {
  await button.tap();
  await expect.poll(() => button.getAttribute("aria-expanded")).toBe("true");
  await transitionsEnd(button.page());
}

/** Sets the phone's clock forward. */
export const moveClock = (page: Page, minutes: number) =>
  page.evaluate((time) => {
    const { now } = Date;
    Date.now = () => now() + time;
  }, minutes * 60_000);

/** Takes the page out of sight, or back into it. */
export const setHidden = (page: Page, isHidden: boolean) =>
  page.evaluate((hidden) => {
    Object.defineProperty(document, "hidden", { value: hidden, configurable: true });
    document.dispatchEvent(new Event("visibilitychange"));
  }, isHidden);

/** Lets the phone sleep: its clock goes on, and the page finds out when it is in view again. */
export async function sleep(page: Page, minutes: number) {
  await setHidden(page, true);
  await moveClock(page, minutes);
  await setHidden(page, false);
}

/** All that the settings keep, as anybody could read it who has the phone's files. */
export const readStoredSettings = (page: Page) =>
  page.evaluate(async () => {
    const finished = <Result>(request: IDBRequest<Result>) =>
      new Promise<Result>((resolve) => request.addEventListener("success", () => resolve(request.result)));
    const database = await finished(indexedDB.open("settings"));
    const values = await finished(database.transaction("values").objectStore("values").getAll());
    database.close();
    return JSON.stringify(values);
  });

/** The titles of those that the phone shows. */
export const listNotifications = (page: Page) =>
  page.evaluate(async () => {
    const registration = await navigator.serviceWorker.ready;
    return (await registration.getNotifications()).map(({ title }) => title);
  });

/** Hands something to the app from outside, as the service worker does. */
export const postIntent = (page: Page, extras: object) =>
  page.evaluate(async (extras) => {
    const storage = await caches.open("intents");
    await storage.put("/intents/1", Response.json(extras));
    new BroadcastChannel("intents").postMessage(undefined);
  }, extras);

/** A reminder comes over whatever is open, on a phone that shows no notifications. Gives what closes it. */
export async function bringReminder(page: Page): Promise<() => Promise<void>> {
  await postIntent(page, { inAppNotification: { title: "یادآور", body: "", payload: {} } });
  const reminder = page.getByRole("dialog", { name: "یادآور" });
  await reminder.waitFor();
  return () => reminder.getByRole("button", { name: "بستن" }).tap();
}

/** A reminder comes while the request is under way that an act sends. It is still there to be read after the answer. */
export async function remindDuring(page: Page, path: RegExp, act: () => Promise<unknown>): Promise<void> {
  let closeReminder = async () => {};
  await page.route(path, async (route) => {
    closeReminder = await bringReminder(page);
    await route.continue();
  });
  await Promise.all([page.waitForResponse(path), act()]);
  // What the answer leads to would open meanwhile.
  await page.waitForTimeout(1000);
  await closeReminder();
}
