import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { openPage, swipe } from "../browser";

const tap = (page: Page, name: string | RegExp) => page.getByRole("button", { name, exact: true }).tap();

async function openReader(prepare = async (_page: Page) => {}): Promise<Page> {
  const page = await openPage("/kit.html?sample=Reader");
  await prepare(page);
  await tap(page, "خواندن متن");
  await page.getByRole("button", { name: "فونت" }).waitFor();
  return page;
}

/** The number of the row at the top of the text, and how far that row has moved out of view. */
const top = (page: Page) =>
  page.locator("section").evaluate((panel) => {
    const { x, y, width } = panel.getBoundingClientRect();
    const row = document.elementFromPoint(x + width / 2, y + 14)!.closest("p")!;
    return [Number(row.firstElementChild!.textContent), Math.round(y - row.getBoundingClientRect().y)];
  });
const topRow = async (page: Page) => (await top(page))[0];
const pageNumber = async (page: Page) =>
  Number(/\d+/.exec((await page.getByText(/^صفحه\d/).textContent())!)![0]);

test("a text stays at its place through other fonts, in pages, in full screen and until it is left", async () => {
  const page = await openReader();
  await expect.poll(() => topRow(page)).toBe(123);
  for (const change of ["فونت", "تنظیمات", "فونت", "تنظیمات", "تمام صفحه"]) {
    await tap(page, change);
    await page.waitForTimeout(100);
    await expect.poll(() => topRow(page), { message: change }).toBe(123);
  }
  await page.goBack();
  await page.getByRole("button", { name: "فونت" }).waitFor();
  await expect.poll(() => topRow(page)).toBe(123);

  // The place that was kept stands in the head of the sample: nobody tells an app that the phone ends it.
  await page.locator("section > * > [tabindex]").evaluate((text) => text.scrollBy(0, 3000));
  await page.getByText(/^سیصد سطر، 14/).waitFor();
});

test("a finger turns the pages of a text both ways", async () => {
  const page = await openReader();
  await tap(page, "تنظیمات");
  await page.waitForTimeout(300);
  const first = await pageNumber(page);
  const [left, right] = [
    { x: 60, y: 400 },
    { x: 300, y: 400 },
  ];
  await swipe(page, left, right);
  await expect.poll(() => pageNumber(page)).toBe(first + 1);
  await page.waitForTimeout(500);
  await swipe(page, right, left);
  await expect.poll(() => pageNumber(page)).toBe(first);
});

test("a text moves by itself, stands still under a finger, and turns its pages", async () => {
  const page = await openReader((page) => page.clock.install());
  await tap(page, "تنظیمات");
  await tap(page, /^صفحه/);
  await page.getByRole("slider").press("End");
  await tap(page, "تایید و ذخیره");
  const button = page.getByRole("button", { name: "اسکرول اتوماتیک", pressed: true });
  await button.waitFor();
  await page.locator("[type=range]").waitFor({ state: "detached" });

  /** How far the row in the middle of the text moves in a time. */
  const pixelsIn = async (milliseconds: number) => {
    const row = await page.evaluateHandle(() => document.elementFromPoint(180, 400)!.closest("p")!);
    const height = () => row.evaluate((paragraph) => paragraph.getBoundingClientRect().y);
    const before = await height();
    await page.clock.runFor(milliseconds);
    return before - (await height());
  };
  // At the greatest speed a hundred pixels take 1.6 s.
  const moved = await pixelsIn(3262);
  expect(moved).toBeGreaterThan(195);
  expect(moved).toBeLessThan(300);
  const finger = await page.context().newCDPSession(page);
  await finger.send("Input.dispatchTouchEvent", { type: "touchStart", touchPoints: [{ x: 180, y: 300 }] });
  expect(await pixelsIn(3262)).toBeLessThan(5);
  await finger.send("Input.dispatchTouchEvent", { type: "touchEnd", touchPoints: [] });
  expect(await pixelsIn(3262)).toBeGreaterThan(150);

  while ((await pageNumber(page)) < 9) await page.clock.runFor(5000);
  await page.getByRole("button", { name: "قبلی" }).tap();
  await expect.poll(() => button.count()).toBe(0);
});
