import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { pagersRest } from "./browser";
import { signIn, startApp } from "./start_app";

const tap = (page: Page, name: string) => page.getByRole("button", { name, exact: true }).first().tap();

test("a section's categories are walked down, and back leads up again before it leaves", async () => {
  const page = await startApp();
  await tap(page, "سوره‌ها در یک نگاه");
  await page.getByRole("list", { name: "سوره‌ها در یک نگاه" }).getByRole("button").first().waitFor();
  await page.getByRole("tab", { name: "همه دسته‌بندی‌ها" }).tap();
  await pagersRest(page);
  await tap(page, "جزء ۲۱ تا ۳۰");
  await tap(page, "جزء ۲۹");
  const contents = page.getByRole("list", { name: "جزء ۲۹" }).getByRole("button");
  await expect.poll(() => contents.count()).toBe(11);

  await page.goBack();
  await page.getByRole("button", { name: "جزء ۳۰", exact: true }).waitFor();
  await page.goBack();
  await page.getByRole("button", { name: "جزء ۱ تا ۱۰", exact: true }).waitFor();
  await page.goBack();
  await page.getByRole("tab", { name: "همه دسته‌بندی‌ها" }).waitFor({ state: "detached" });
});

test("a search is narrowed to a category, and finds the app's other parts too", async () => {
  const page = await startApp();
  await tap(page, "ذره‌بین");
  await page
    .getByRole("button", { name: /چیزی را جستجو کنید/ })
    .last()
    .tap();
  await page.getByRole("searchbox").fill("انتظار");
  await page.keyboard.press("Enter");
  await page.getByText("نتیجه‌ای یافت نشد").waitFor();
  await page.getByRole("tab", { name: "بخش‌ها" }).tap();
  await page.getByRole("list", { name: "نتایج مرتبط با دیکشنری" }).getByRole("button").first().waitFor();

  await page.getByRole("tab", { name: "همه" }).tap();
  await page.getByRole("searchbox").fill("ستاره");
  await page.keyboard.press("Enter");
  const found = page.getByRole("list", { name: "همه" }).getByRole("button");
  await found.nth(5).waitFor();
  await page.getByRole("button", { name: /دسته‌بندی/ }).tap();
  await tap(page, "کلیپ‌ها");
  await tap(page, "هنر و حساب");
  await expect.poll(() => found.allInnerTexts()).toEqual(["ستارهٔ هشت‌پر، خط به خط"]);
});

test("the favourites follow what is bookmarked elsewhere, and a folder goes with its last content", async () => {
  const page = await startApp();
  await signIn(page);
  await tap(page, "علاقه‌مندی‌ها");
  await page.getByText("ویدئویی در لیست علاقه‌مندی‌های شما وجود ندارد").waitFor();

  const clip = "ماه در یک ماه";
  await tap(page, "ذره‌بین");
  await tap(page, clip);
  await tap(page, "علاقه‌مندی");
  await page.getByRole("button", { name: "علاقه‌مندی", exact: true, pressed: true }).waitFor();
  await page.goBack();
  await tap(page, "علاقه‌مندی‌ها");
  await tap(page, "آسمان");
  await page.getByRole("list", { name: "آسمان" }).getByRole("button", { name: clip }).tap();
  await page.getByRole("button", { name: "علاقه‌مندی", exact: true, pressed: true }).tap();
  await page.getByRole("button", { name: "علاقه‌مندی", exact: true, pressed: false }).waitFor();
  await page.goBack();
  await page.getByText("ویدئویی در لیست علاقه‌مندی‌های شما وجود ندارد").waitFor();
});
