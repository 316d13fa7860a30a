import type { Locator, Page } from "playwright-core";
import { expect, test } from "vitest";
import { readStoredSettings } from "./browser";
import type {} from "./screens/open_screens";
import { startApp } from "./start_app";

const counted = (page: Page) => page.getByRole("status");

async function openCounter(page: Page): Promise<void> {
  await page.getByText("ذکرشمار").first().tap();
  await page.getByRole("button", { name: "تعداد", exact: true }).waitFor();
}

/** Which windows do what one does for all. */
const findOwners = (page: Page) =>
  page.evaluate(async () => {
    const { held = [] } = await navigator.locks.query();
    const names = ["databases", "notification-timer", "azan-alarms"];
    return names.map((name) => held.find((lock) => lock.name === name)?.clientId);
  });

/** What the browser tells a window before and after it stands still. This one goes on, so that it can be looked into. */
const tell = (page: Page, event: string) =>
  page.evaluate((name) => {
    if (name.startsWith("page")) dispatchEvent(new PageTransitionEvent(name, { persisted: true }));
    else document.dispatchEvent(new Event(name));
  }, event);

test.each([
  { window: "that the browser freezes", sleep: "freeze", wake: "resume" },
  { window: "whose user has gone on to another site", sleep: "pagehide", wake: "pageshow" },
])(
  "a window $window holds up none of the others",
  async ({ sleep, wake }) => {
    const frozen = await startApp();
    await openCounter(frozen);
    await frozen.getByRole("button", { name: "تعداد", exact: true }).tap();
    await expect.poll(() => findOwners(frozen)).not.toContain(undefined);
    const page = await frozen.context().newPage();
    await page.goto("/");
    await openCounter(page);
    await expect.poll(() => counted(page).textContent()).toBe("1");

    const before = await findOwners(page);
    await tell(frozen, sleep);
    await expect
      .poll(async () => (await findOwners(page)).filter((owner) => owner && !before.includes(owner)).length)
      .toBe(3);

    // What it began to read now would never end, and keep the others from writing.
    const setting = "theme_mode";
    await frozen.evaluate(() => {
      const keys: unknown[] = [];
      const { get } = IDBObjectStore.prototype;
      IDBObjectStore.prototype.get = function (key) {
        keys.push(key);
        return get.call(this, key);
      };
      Reflect.set(window, "keysRead", keys);
    });
    const findRead = () => frozen.evaluate(() => Reflect.get(window, "keysRead") as unknown[]);
    await page.evaluate((key) => new BroadcastChannel("settings").postMessage(key), setting);
    await page.getByRole("button", { name: "تعداد", exact: true }).tap();
    await expect.poll(() => counted(page).textContent()).toBe("2");
    expect(await findRead()).not.toContain(setting);
    await tell(frozen, wake);
    await expect.poll(findRead).toContain(setting);
  },
  60_000,
);

test("what a page was writing when its user left it is written once he is back", async () => {
  const page = await startApp({ serviceWorkers: "block" });
  await page.goto("/tests/screens/screens.html");
  await page.getByRole("button", { name: "منو" }).waitFor();
  await page.evaluate(() => window.screenTester.visit("AskDoubtScreen"));
  // It is left in the middle: it has asked for the value that it changes.
  await page.evaluate(() => {
    const { get } = IDBObjectStore.prototype;
    IDBObjectStore.prototype.get = function (key) {
      const request = get.call(this, key);
      if (this.transaction.mode === "readwrite") {
        IDBObjectStore.prototype.get = get;
        dispatchEvent(new PageTransitionEvent("pagehide", { persisted: true }));
      }
      return request;
    };
  });
  const question = "چرا آسمان آبی است؟";
  await page.getByRole("textbox").fill(question);
  await page.waitForTimeout(500);
  expect(await readStoredSettings(page)).not.toContain(question);
  await tell(page, "pageshow");
  await expect.poll(() => readStoredSettings(page)).toContain(question);
}, 60_000);

/** The browser closes what it keeps for the app. What is being written then is never answered. */
const closeStorage = (page: Page, write: () => Promise<void>) =>
  page
    .evaluate(() => {
      const { transaction } = IDBDatabase.prototype;
      IDBDatabase.prototype.transaction = function (...values) {
        const lost = transaction.apply(this, values);
        if (values[1] !== "readwrite") return lost;
        IDBDatabase.prototype.transaction = transaction;
        for (const answer of ["oncomplete", "onabort"]) Object.defineProperty(lost, answer, { set() {} });
        setTimeout(() => this.dispatchEvent(new Event("close")), 500);
        return lost;
      };
    })
    .then(write);

async function writeNote(page: Page): Promise<Locator> {
  for (const name of ["یادداشت‌ها", "لیست یادداشت‌ها", "یادداشت جدید"]) {
    await page.getByRole("button", { name }).first().tap();
  }
  return page.getByLabel("یک یادداشت جدید");
}

test("where an iPhone has closed what it keeps for the app, the app begins anew with its user's screen", async () => {
  const page = await startApp();
  await page.evaluate(() => Reflect.set(navigator, "standalone", false));
  const note = await writeNote(page);
  await Promise.all([page.waitForEvent("load"), closeStorage(page, () => note.fill("نان"))]);
  // An empty new note would take the place of the one that is being written.
  await page.getByRole("button", { name: "یادداشت جدید" }).waitFor();
});

test("where a full phone has closed it, its user writes on, and that is kept once there is room", async () => {
  const page = await startApp();
  const note = await writeNote(page);
  await closeStorage(page, () => note.fill("نان"));
  await page.waitForTimeout(1000);
  await note.fill("نان و پنیر");
  await expect.poll(() => readStoredSettings(page)).toContain("نان و پنیر");
  expect(await note.inputValue()).toBe("نان و پنیر");
});
