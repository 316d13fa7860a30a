import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { isInSight, openPage, swipe } from "../browser";

const page = "/kit.html?group=feedback";
const tap = (view: Page, name: string) => view.getByRole("button", { name, exact: true }).tap();
const topTitle = (view: Page) =>
  view.locator("[data-route]:not([data-covered], [data-closing])").last().locator("h1").first().innerText();
const dialogs = (view: Page) => view.getByRole("dialog").count();

test("back closes exactly what is on top, and the screens below keep their place", async () => {
  const view = await openPage(page);
  const content = view.locator("main").first();
  await content.evaluate((element) => element.scrollTo(0, 130));
  await tap(view, "Screen");
  await tap(view, "Open");
  await expect.poll(() => topTitle(view)).toBe("third");
  await tap(view, "Load");
  await view.getByRole("alertdialog").waitFor();
  await view.goBack();
  await expect.poll(() => view.getByRole("alertdialog").count()).toBe(0);
  expect(await topTitle(view)).toBe("third");
  await view.goBack();
  await expect.poll(() => topTitle(view)).toBe("another");
  await view.goBack();
  await expect.poll(() => topTitle(view)).toBe("feedback");
  expect(await content.evaluate((element) => element.scrollTop)).toBe(130);
});

test("closing a dialog by its handle after the user has closed it leaves the screen below", async () => {
  const view = await openPage(page);
  await tap(view, "Screen");
  await tap(view, "Load");
  await view.getByRole("alertdialog").waitFor();
  await view.goBack();
  await view.waitForTimeout(1200);
  expect(await topTitle(view)).toBe("another");
});

test("a double tap runs an action once and hits nothing below the closing dialog", async () => {
  const view = await openPage(page);
  await tap(view, "Screen");
  await expect.poll(() => topTitle(view)).toBe("another");
  await view.goBack();
  await tap(view, "Delete");
  const button = view.getByRole("button", { name: "بله حذف کن" });
  await expect.poll(() => isInSight(button)).toBe(true);
  const box = (await button.boundingBox())!;
  for (let taps = 0; taps < 4; taps += 1) {
    await view.touchscreen.tap(box.x + 20, box.y + 20);
    await view.waitForTimeout(60);
  }
  await expect.poll(() => dialogs(view)).toBe(0);
  expect(await view.locator("[data-deletions]").innerText()).toBe("1");
});

test("a dialog is gone when it has faded, however long its button still answers the finger", async () => {
  const view = await openPage(page);
  await tap(view, "Delete");
  await view.getByRole("button", { name: "بله حذف کن" }).evaluate((button: HTMLElement) => {
    button.animate({ opacity: 0.5 }, 1000).pause();
    button.click();
  });
  await expect.poll(() => dialogs(view)).toBe(0);
});

test("the second half of a double tap misses what the first half has opened", async () => {
  const view = await openPage(page);
  const isCovered = await view
    .getByRole("button", { name: "Delete" })
    .evaluate(async (opener: HTMLElement) => {
      opener.click();
      await new Promise(requestAnimationFrame);
      // As late as a slow finger comes.
      const layer = document.querySelector("[data-route=dialog]")!;
      for (const motion of layer.getAnimations({ subtree: true })) motion.currentTime = 390;
      const { x, y } = document.querySelector("[role=dialog] button")!.getBoundingClientRect();
      return document.elementFromPoint(x + 20, y + 20)!.hasAttribute("data-route");
    });
  expect(isCovered).toBe(true);
  await tap(view, "بله حذف کن");
  await expect.poll(() => dialogs(view)).toBe(0);
});

test("the second half of a double tap on the way back misses the screen below", async () => {
  const view = await openPage(page);
  await tap(view, "Screen");
  await tap(view, "Open");
  await expect.poll(() => topTitle(view)).toBe("third");
  await expect.poll(() => view.locator("[data-route=another][data-covered]").count()).toBe(1);
  const back = view.locator("[data-route=third]").getByRole("button", { name: "بازگشت", exact: true });
  const hit = await back.evaluate(async (arrow: HTMLElement) => {
    const { x, y } = arrow.getBoundingClientRect();
    arrow.click();
    await new Promise(requestAnimationFrame);
    // Time stands still for what covers it, however slow the machine is.
    const below = document.querySelector("[data-route=another]")!;
    const covers = below
      .getAnimations({ subtree: true })
      .filter(({ effect }) => (effect as KeyframeEffect).target === below);
    for (const cover of covers) cover.pause();
    while (document.querySelector("[data-route=third]")) await new Promise(requestAnimationFrame);
    const route = document.elementFromPoint(x + 10, y + 10)!.getAttribute("data-route");
    for (const cover of covers) cover.play();
    return route;
  });
  expect(hit).toBe("another");
  await view.getByRole("button", { name: "بازگشت", exact: true }).tap();
  await expect.poll(() => topTitle(view)).toBe("feedback");
});

test("a swipe scrolls what is still covered against a second tap, which presses nothing there", async () => {
  const view = await openPage(page);
  const content = view.locator("main").first();
  const { x, y } = (await view.getByRole("button", { name: "Confirm", exact: true }).boundingBox())!;
  // For as long as the test takes.
  const cover = "[data-route]::after { visibility: visible !important; transition: none !important }";
  await view.addStyleTag({ content: cover });
  await swipe(view, { x: 180, y: 600 }, { x: 180, y: 400 });
  await expect.poll(() => content.evaluate((element) => element.scrollTop)).toBeGreaterThan(100);
  await content.evaluate((element) => element.scrollTo(0, 0));
  await view.touchscreen.tap(x + 10, y + 10);
  await view.waitForTimeout(300);
  expect(await dialogs(view)).toBe(0);
});

test("a guard uses the system's back for itself", async () => {
  const view = await openPage("/kit.html?group=controls");
  const bar = view.locator("[data-sample=SearchTopBar]");
  await bar.getByRole("button", { name: "جستجو" }).tap();
  await bar.getByRole("searchbox").fill("دعا");
  await view.goBack();
  await expect.poll(() => bar.getByRole("searchbox").count()).toBe(0);
  await expect.poll(() => view.locator("[role=status]").innerText()).toMatch(/پایان$/);
  expect(await topTitle(view)).toBe("controls");
});

test("the keyboard stays in the dialog and returns to what opened it", async () => {
  const view = await openPage(page, { hasTouch: false });
  const opener = view.getByRole("button", { name: "Confirm", exact: true });
  await opener.focus();
  await view.keyboard.press("Enter");
  const focused = () => view.evaluate(() => document.activeElement?.textContent);
  await view.locator("[role=dialog]:focus").waitFor();
  await view.keyboard.press("Tab");
  expect(await focused()).toBe("انصراف");
  await view.keyboard.press("Tab");
  expect(await focused()).toBe("بله");
  await view.keyboard.press("Escape");
  await expect.poll(() => dialogs(view)).toBe(0);
  await expect.poll(focused).toBe("Confirm");
});

test("a screen that is replaced stays in view until the other has loaded, and is then gone", async () => {
  const view = await openPage(page);
  await tap(view, "Screen");
  await tap(view, "Replace");
  await view.waitForTimeout(200);
  expect(await view.locator("[data-route=another] h1").isVisible()).toBe(true);
  await expect.poll(() => topTitle(view)).toBe("slow");
  await expect.poll(() => view.locator("[data-route]").count()).toBe(2);
  await tap(view, "Open");
  await tap(view, "First");
  await expect.poll(() => view.locator("[data-route]").count()).toBe(1);
  expect(await topTitle(view)).toBe("feedback");
});

test("a screen whose code does not load says so and can be left", async () => {
  const view = await openPage(page);
  await tap(view, "Broken screen");
  await view.getByRole("alert").getByRole("button", { name: "تلاش مجدد" }).last().tap();
  await view.getByRole("button", { name: "بازگشت", exact: true }).tap();
  await expect.poll(() => topTitle(view)).toBe("feedback");
});
