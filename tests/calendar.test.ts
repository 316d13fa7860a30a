import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { openPhone, swipe } from "./browser";

/** What closes still takes the taps. */
const nothingCloses = (page: Page) =>
  page.locator("[data-closing=true]").first().waitFor({ state: "detached" });

/** Opens an app of the main page on a Wednesday, 30 Ordibehesht 1405. */
async function openApp(name: string): Promise<Page> {
  const page = await (await openPhone({ permissions: ["notifications"] })).newPage();
  await page.clock.setFixedTime(new Date("2026-05-20T12:00:00+03:30"));
  await page.goto("/");
  await page.getByRole("button", { name: "انجام شد" }).tap();
  await page.getByRole("button", { name }).first().tap();
  // The calendar offers the azan first, then the times of where the phone is.
  await page.getByRole("button", { name: "فعلاً نه" }).tap();
  await page.getByRole("button", { name: "خیر" }).tap();
  await nothingCloses(page);
  return page;
}

const button = (page: Page, name: string) => page.getByRole("button", { name, exact: true });
const text = (page: Page, content: string) => page.getByText(content, { exact: true });

test("a tap chooses a day, also while the menu of another is open, and leads to its acts", async () => {
  const page = await openApp("تقویم");
  await button(page, "1 اردیبهشت").tap();
  await page.getByRole("menuitem", { name: "اعمال روز" }).waitFor();
  await text(page, "روز بزرگداشت سعدی").waitFor();
  await button(page, "12 اردیبهشت").tap();
  await text(page, "روز معلم").waitFor();
  expect(await text(page, "روز بزرگداشت سعدی").count()).toBe(0);
  await page.getByRole("menuitem", { name: "اعمال روز" }).tap();
  await text(page, "شنبه 12 اردیبهشت 1405").waitFor();
});

test("months follow the finger, take the chosen day along and lead back to today", async () => {
  const page = await openApp("تقویم");
  await button(page, "10 اردیبهشت").tap();
  await text(page, "روز ملی خلیج فارس").waitFor();
  await page.getByRole("menuitem").waitFor();
  await swipe(page, { x: 60, y: 400 }, { x: 300, y: 400 });
  await text(page, "خرداد 1405").waitFor();
  await expect.poll(() => page.getByRole("menuitem").count()).toBe(0);
  await button(page, "ماه بعدی").tap();
  await text(page, "تیر 1405").waitFor();
  await text(page, "روز صنعت و معدن").waitFor();
  await page.getByRole("button", { name: "برو به امروز" }).last().tap();
  await text(page, "اردیبهشت 1405").waitFor();
});

test("a lunar month that the service has moved is moved here the next day, though the app stays open", async () => {
  const page = await openApp("تقویم");
  await page.getByText(/^3 .* 1447$/).waitFor();
  await page
    .context()
    .route("**/getGhamriYears/", (route) =>
      route.fulfill({ json: { data: { "1447": { "1129": "14050226" } } } }),
    );
  await page.clock.setFixedTime(new Date("2026-05-21T08:00:00+03:30"));
  await page.evaluate(() => document.dispatchEvent(new Event("visibilitychange")));
  await page.getByText(/^5 .* 1447$/).waitFor();
});

test("a day is gone to once there is such a day", async () => {
  const page = await openApp("تقویم");
  await button(page, "اردیبهشت 1405").tap();
  await page.getByRole("menuitem", { name: "برو به تاریخ" }).tap();
  const dialog = page.getByRole("dialog");
  await dialog.getByLabel("سال").fill("");
  await button(page, "برو به تاریخ").tap();
  await text(page, "تاریخ وارد شده معتبر نمی‌باشد").waitFor();
  await dialog.getByLabel("سال").fill("1400");
  await button(page, "برو به تاریخ").tap();
  await text(page, "اردیبهشت 1400").waitFor();
});

test("the narrations run on from where a finger has drawn them", async () => {
  const page = await openApp("تقویم");
  const first = page.getByText("بِسۡمِ").first();
  const place = async () => (await first.boundingBox())!;
  // Playwright's own scrolling waits until an element rests, which these may never do.
  await first.evaluate((narration) => narration.scrollIntoView({ block: "center" }));
  const { x: start, y } = await place();
  await expect.poll(async () => (await place()).x).toBeGreaterThan(start + 10);
  await swipe(page, { x: 60, y: y + 10 }, { x: 300, y: y + 10 });
  const { x: drawn } = await place();
  expect(drawn).toBeGreaterThan(start + 150);
  await expect.poll(async () => (await place()).x).toBeGreaterThan(drawn + 60);
});
