import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { isInSight, openPage, pagersRest } from "./browser";

const tap = (page: Page, name: string | RegExp) => page.getByRole("button", { name }).first().tap();
const heading = (page: Page, name: string) => page.getByRole("heading", { name }).waitFor();

async function openIndex(): Promise<Page> {
  const page = await openPage("/", { permissions: ["notifications"], serviceWorkers: "block" });
  // A moment after the first start, the app asks for permissions.
  await page.addLocatorHandler(page.getByRole("button", { name: "انجام شد" }), (done) => done.tap());
  await tap(page, "قرآن کریم");
  await tap(page, /متن کامل/);
  await page.getByRole("list", { name: "فهرست متن قرآن" }).waitFor();
  return page;
}

test("the index goes to any place and back to the last one, and the favourites follow every star", async () => {
  const page = await openIndex();
  await tap(page, "برو به");
  await page.getByRole("tab", { name: "صفحه" }).tap();
  await page.getByRole("textbox").fill("۶۰۵");
  // A tap beside the dialog puts the keyboard away, and no more.
  await page.touchscreen.tap(180, 20);
  await tap(page, "تایید و ذخیره");
  await page.getByText("بین 1 الی 604").waitFor();
  await page.getByRole("textbox").fill("۱۲");
  await tap(page, "تایید و ذخیره");
  await heading(page, "صفحه 12 قرآن کریم");
  await tap(page, "آیه 78");
  await page.getByRole("button", { name: "آیه 78", pressed: true }).waitFor();
  await page.goBack();
  await tap(page, "آخرین مشاهده من صفحه 12");
  await heading(page, "صفحه 12 قرآن کریم");
  await page.goBack();

  await page
    .getByRole("listitem")
    .filter({ hasText: "آل عمران" })
    .getByRole("button", { name: "علاقه‌مندی" })
    .tap();
  await tap(page, "مورد علاقه");
  const rows = page.getByRole("tabpanel").getByRole("listitem");
  await rows.filter({ hasText: "سوره آل عمران" }).waitFor();
  await page.getByRole("tab", { name: "آیه‌ها" }).tap();
  await pagersRest(page);
  await tap(page, "آیه 78");
  await heading(page, "سوره بقره قرآن کریم");
  await page.goBack();
  await rows.getByRole("button", { name: "علاقه‌مندی" }).tap();
  await page.getByText("لیست علاقه‌مندی خالی است.").waitFor();
});

test("at a page zoom of 175 % the suras have their names, and the play button is in sight", async () => {
  const page = await openIndex();
  await page.setViewportSize({ width: 206, height: 457 });
  const name = page.getByRole("listitem").first().getByText("سوره فاتحه");
  await expect.poll(async () => (await name.boundingBox())!.width).toBeGreaterThan(50);
  await tap(page, "سوره فاتحه");
  await heading(page, "سوره فاتحه قرآن کریم");
  const play = page.getByRole("button", { name: "پخش", exact: true });
  await expect.poll(() => isInSight(play)).toBe(true);
  // On a low phone, both the text and the button.
  await page.setViewportSize({ width: 206, height: 291 });
  await expect.poll(() => isInSight(page.getByRole("button", { name: "صفحه 1" }))).toBe(true);
  expect(await isInSight(play)).toBe(true);
});

test("a double tap on a star in the favourites takes one away", async () => {
  const page = await openIndex();
  const stars = page.getByRole("button", { name: "علاقه‌مندی" });
  for (const place of [0, 1, 2]) await stars.nth(place).tap();
  await tap(page, "مورد علاقه");
  const rows = page.getByRole("tabpanel").getByRole("listitem");
  await expect.poll(() => rows.count()).toBe(3);
  await page.waitForTimeout(500);
  const { x, y } = (await rows.first().getByRole("button", { name: "علاقه‌مندی" }).boundingBox())!;
  for (const _ of ["first", "second"]) await page.touchscreen.tap(x + 10, y + 10);
  await page.waitForTimeout(500);
  await expect.poll(() => rows.count()).toBe(2);
});

test("verses are searched by what is typed and by the Quran's words, and open where they stand", async () => {
  const page = await openIndex();
  await tap(page, "جستجو");
  await page.getByRole("searchbox").fill("ابي لهب");
  await page.keyboard.press("Enter");
  await page.getByText("نتیجه 1", { exact: true }).waitFor();

  await tap(page, "عربی");
  await page.getByRole("searchbox", { name: "عبارت" }).fill("ياجوج");
  await page.getByRole("checkbox", { name: "يأجوج" }).first().check();
  await tap(page, "تایید و ذخیره");
  await tap(page, "سوره کهف");
  await tap(page, "آیه 94");
  await heading(page, "سوره کهف قرآن کریم");
  await expect.poll(() => page.getByText("يَأۡجُوجَ").first().isVisible()).toBe(true);
});
