import type { Locator, Page } from "playwright-core";
import { expect, test } from "vitest";
import { isInSight, moveClock, openPage, setHidden, transitionsEnd } from "../browser";

/** Moves a finger over the screen as a person does, with the speed at which it is let go. */
async function drag(page: Page, from: number, to: number): Promise<void> {
  const finger = await page.context().newCDPSession(page);
  const touch = (type: "touchStart" | "touchMove" | "touchEnd", y?: number) =>
    finger.send("Input.dispatchTouchEvent", { type, touchPoints: y === undefined ? [] : [{ x: 180, y }] });
  await touch("touchStart", from);
  for (let step = 1; step <= 10; step += 1) {
    await touch("touchMove", from + ((to - from) * step) / 10);
    await page.waitForTimeout(16);
  }
  await touch("touchEnd");
}

const sheetTop = (page: Page) =>
  page.getByRole("dialog").evaluate((sheet) => Math.round(sheet.getBoundingClientRect().top));

test("a sheet opens at 40 % of the height, is dragged to the whole height and closed again", async () => {
  const page = await openPage("/kit.html?group=feedback");
  await page.getByRole("button", { name: "Sheet", exact: true }).tap();
  await expect.poll(() => sheetTop(page)).toBe(480);
  await expect.poll(() => isInSight(page.getByRole("button", { name: "قاری 1", exact: true }))).toBe(true);
  await drag(page, 700, 100);
  await expect.poll(() => sheetTop(page)).toBeLessThanOrEqual(0);
  expect(
    await page.getByRole("dialog").evaluate((sheet) => getComputedStyle(sheet).borderTopLeftRadius),
  ).toBe("0px");
  await drag(page, 100, 780);
  await drag(page, 400, 790);
  await expect.poll(() => page.getByRole("dialog").count()).toBe(0);
  expect(await page.getByRole("button", { name: "Sheet", exact: true }).count()).toBe(1);
});

test("a sheet as high as what it holds rises from below", async () => {
  const page = await openPage("/kit.html?group=feedback");
  await page.getByRole("button", { name: "Short sheet" }).waitFor();
  const way = await page.evaluate(async () => {
    [...document.querySelectorAll("button")].find((one) => one.textContent === "Short sheet")!.click();
    while (!document.querySelector("[role=dialog]")) await new Promise(requestAnimationFrame);
    const sheet = document.querySelector("[role=dialog]")!;
    const [opening] = sheet.getAnimations();
    opening!.pause();
    opening!.currentTime = 50;
    const { top } = sheet.getBoundingClientRect();
    opening!.finish();
    return top - sheet.getBoundingClientRect().top;
  });
  expect(way).toBeGreaterThan(100);
});

test("a dialog that closes while it opens runs back from where it is", { tags: ["oldest"] }, async () => {
  const page = await openPage("/kit.html?group=feedback");
  await page.getByRole("button", { name: "Confirm" }).waitFor();
  const opacity = await page.evaluate(async () => {
    const button = [...document.querySelectorAll("button")].find((one) => one.textContent === "Confirm");
    button!.click();
    while (!document.querySelector("[role=dialog]")) await new Promise(requestAnimationFrame);
    for (const opening of document.getAnimations()) {
      opening.pause();
      opening.currentTime = 50;
    }
    history.back();
    while (!document.querySelector("[data-closing]")) await new Promise(requestAnimationFrame);
    return Number(getComputedStyle(document.querySelector("[role=dialog]")!.parentElement!).opacity);
  });
  expect(opacity).toBeLessThan(0.3);
});

test.each([
  { width: 360, height: 510 },
  { width: 640, height: 360 },
])("a dialog's buttons are in sight whatever it holds, on $width × $height", async (viewport) => {
  const page = await openPage("/kit.html?group=feedback", { viewport });
  const buttons = { "Single button": "متوجه شدم", Delete: "بله حذف کن", "Titled, cancellable": "تایید" };
  for (const [opener, name] of Object.entries(buttons)) {
    await page.getByRole("button", { name: opener, exact: true }).tap();
    const button = page.getByRole("dialog").getByRole("button", { name });
    await button.waitFor();
    await expect.poll(() => isInSight(button), { message: opener }).toBe(true);
    await page.goBack();
    await button.waitFor({ state: "detached" });
  }
});

test("the second half of a double tap neither closes what the first one opens nor takes its focus", async () => {
  const page = await openPage("/kit.html?group=feedback");
  const doubleTap = async (button: Locator) => {
    const { x, y } = (await button.boundingBox())!;
    await page.touchscreen.tap(x + 10, y + 10);
    await page.waitForTimeout(150);
    await page.touchscreen.tap(x + 10, y + 10);
    await page.waitForTimeout(300);
  };
  await doubleTap(page.getByRole("button", { name: "Sheet", exact: true }));
  await page.locator("[role=dialog]:focus").waitFor();
  await page.goto("/kit.html?group=controls");
  const dots = page.locator("[data-sample=Menu] button").nth(1);
  await dots.scrollIntoViewIfNeeded();
  await doubleTap(dots);
  expect(await page.getByRole("menu").count()).toBe(1);
});

test("who asked for less motion sees a dialog and a sheet fade away where they stand", async () => {
  const page = await openPage("/kit.html?group=feedback", { reducedMotion: "reduce" });
  for (const name of ["Confirm", "Sheet"]) {
    await page.getByRole("button", { name, exact: true }).tap();
    const dialog = page.getByRole("dialog");
    await dialog.waitFor();
    await transitionsEnd(page);
    const place = await dialog.boundingBox();
    const closing = await dialog.evaluate(async (dialog) => {
      history.back();
      while (!dialog.closest("[data-closing]")) await new Promise(requestAnimationFrame);
      const { x, y, width, height } = dialog.getBoundingClientRect();
      return { x, y, width, height };
    });
    expect(closing, name).toEqual(place);
    await dialog.waitFor({ state: "detached" });
  }
});

test("a menu works by keyboard and hands the focus on, and the system's back closes it alone", async () => {
  const page = await openPage("/kit.html?group=controls");
  const button = page.locator("[data-sample=Menu] button").nth(1);
  await button.focus();
  await page.keyboard.press("Enter");
  await page.getByRole("menu").waitFor();
  const focused = () => page.evaluate(() => document.activeElement?.textContent);
  await expect.poll(focused).toBe("اشتراک‌گذاری");
  await page.keyboard.press("ArrowDown");
  await expect.poll(focused).toBe("حذف");
  await page.keyboard.press("Enter");
  await expect.poll(() => page.getByRole("menu").count()).toBe(0);
  await page.locator("[role$=dialog]:focus").waitFor();
  await page.keyboard.press("Escape");
  await page.locator("[data-sample=Menu] button:focus").waitFor();
  await button.tap();
  await page.getByRole("menu").waitFor();
  await page.goBack();
  await expect.poll(() => page.getByRole("menu").count()).toBe(0);
  expect(await button.isVisible()).toBe(true);
});

test("a menu under a long press leaves the tap to what it stands on", async () => {
  const page = await openPage("/kit.html?group=controls");
  const card = page.locator("[data-sample=Menu] button").nth(2);
  await card.tap();
  await expect.poll(() => page.locator("[role=status]").last().innerText()).toBe("باز شد");
  expect(await page.getByRole("menu").count()).toBe(0);
  const { x, y } = (await card.boundingBox())!;
  const finger = await page.context().newCDPSession(page);
  await finger.send("Input.dispatchTouchEvent", {
    type: "touchStart",
    touchPoints: [{ x: x + 30, y: y + 30 }],
  });
  await page.getByRole("menu").waitFor();
  await finger.send("Input.dispatchTouchEvent", { type: "touchEnd", touchPoints: [] });
  await page.waitForTimeout(300);
  expect(await page.getByRole("menu").count()).toBe(1);
});

test("a card takes the taps that its own buttons leave", async () => {
  const page = await openPage("/kit.html?group=controls");
  const card = page.locator("[data-sample=TapCard]");
  const toast = () => page.locator("[role=status]").last().innerText();
  await card.getByRole("button", { name: "نشان" }).tap();
  await expect.poll(toast).toBe("نشان");
  const { x, y } = (await card.getByText("دعای عهد").boundingBox())!;
  await page.touchscreen.tap(x + 5, y + 5);
  await expect.poll(toast).toBe("کارت");
});

test("a tip lies over whatever stands in its page", async () => {
  const page = await openPage("/kit.html?group=controls");
  await page.addStyleTag({ content: "[data-sample] { position: relative; z-index: 5 }" });
  await page.locator("[data-sample=HelpTip] button").tap();
  await expect.poll(() => isInSight(page.getByRole("note"))).toBe(true);
});

test("a message that comes while the user looks at another app waits for him", async () => {
  const page = await openPage("/kit.html?sample=Countdown");
  await page.locator("time").first().waitFor();
  await setHidden(page, true);
  await moveClock(page, 3);
  const message = page.getByRole("status").filter({ hasText: "پایان" });
  await message.waitFor();
  await page.waitForTimeout(3000);
  expect(await message.isVisible()).toBe(true);
  await setHidden(page, false);
  await message.waitFor({ state: "hidden" });
});
