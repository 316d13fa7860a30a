import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { unfold } from "./browser";
import { newNumber, signIn, startApp } from "./start_app";

const tap = (page: Page, name: string | RegExp) => page.getByRole("button", { name }).first().tap();

/** Taps the star of the text that is read, which then stands so. */
async function turnStar(page: Page, pressed: boolean): Promise<void> {
  await page.getByRole("button", { name: "علاقه‌مندی", pressed: !pressed }).tap();
  await page.getByRole("button", { name: "علاقه‌مندی", pressed }).waitFor();
}

test("a book is put onto the phone, read without the service, and a text goes on from where it was seen last and can be marked", {
  tags: ["oldest"],
}, async () => {
  const page = await startApp({ serviceWorkers: "block" });
  await tap(page, "مفاتیح‌الجنان");
  await tap(page, "تایید");
  await tap(page, "نصب آفلاین");
  await tap(page, "شروع دانلود");
  await tap(page, "انجام شد");
  await page.getByRole("button", { name: "نصب آفلاین" }).waitFor({ state: "detached" });

  await page.route("**/mafatih/**", (route) => route.abort());
  await tap(page, /باب: ادعیه/);
  await unfold(page.getByRole("button", { name: /جزء ۱/ }).first());
  await tap(page, /سوره بقره/);
  await page.getByRole("heading", { name: "سوره بقره" }).waitFor();
  await tap(page, "تنظیمات");
  await page.getByRole("radio", { name: "صفحه‌بندی" }).check();
  await tap(page, "ذخیره تنظیمات");
  await tap(page, "بعدی");
  await page.getByRole("button", { name: "صفحه2/29" }).waitFor();
  await page.goBack();
  await tap(page, /سوره بقره/);
  await page.getByRole("button", { name: "صفحه1/29" }).waitFor();
  await turnStar(page, true);
  await page.goBack();
  await tap(page, "فهرست منتخب من");
  await page.getByRole("button", { name: /سوره بقره/ }).waitFor();
  for (let screens = 3; screens > 0; screens -= 1) await page.goBack();
  await tap(page, "ادعیه و زیارات");
  await tap(page, /آخرین مشاهده من/);
  await page.getByRole("button", { name: "صفحه2/29" }).waitFor();
});

test("a text found by its title is marked and read, stands among the favourites and in the hub, and begins anew once it was finished", async () => {
  const page = await startApp({ serviceWorkers: "block" });
  await tap(page, "ادعیه و زیارات");
  await tap(page, /^نهج‌البلاغه/);
  await tap(page, "تایید");
  await tap(page, "جستجو");
  await page.getByRole("searchbox").fill("مریم");
  await page.keyboard.press("Enter");
  await tap(page, "سوره مریم");
  await page.getByRole("heading", { name: "سوره مریم" }).waitFor();
  await turnStar(page, true);
  const text = page.locator("section > * > [tabindex]");
  // The rows come a few at a time.
  await expect
    .poll(() =>
      text.evaluate((rows) => {
        rows.scrollTo(0, rows.scrollHeight);
        return rows.querySelector("[data-unfinished]");
      }),
    )
    .toBeNull();
  await page.goBack();
  await page.getByRole("button", { name: "علاقه‌مندی", pressed: true }).waitFor();
  await page.goBack();

  await tap(page, "فهرست منتخب من");
  await page.getByRole("button", { name: "سوره مریم" }).waitFor();
  await page.getByRole("combobox", { name: "انتخاب بخش" }).selectOption("صحیفه جامعه");
  await page.getByText("لیست علاقه‌مندی خالی است").waitFor();
  await page.goBack();
  await page.goBack();
  await tap(page, "آخرین مشاهده من: نهج‌البلاغه : نمونه: سوره مریم");
  await page.getByRole("heading", { name: "سوره مریم" }).waitFor();
  expect(await text.evaluate((rows) => rows.scrollTop)).toBe(0);
});

test("a text that is gone from its book can leave the favourites", async () => {
  const page = await startApp({ serviceWorkers: "block" });
  await tap(page, "مفاتیح‌الجنان");
  await tap(page, "تایید");
  await tap(page, /باب: ادعیه/);
  await unfold(page.getByRole("button", { name: /جزء ۱/ }).first());
  await tap(page, /سوره بقره/);
  await turnStar(page, true);
  await page.goBack();
  await page.route("**/getMafatihPraying/**", (route) => route.fulfill({ status: 404, json: {} }));
  await tap(page, "فهرست منتخب من");
  await tap(page, /سوره بقره/);
  await turnStar(page, false);
  await page.goBack();
  await page.getByText("لیست علاقه‌مندی خالی است").waitFor();
});

test("a chapter of Mafatih shows the stars that its user has given on another phone", async () => {
  const number = newNumber();
  for (const pressed of [false, true]) {
    const page = await startApp({ serviceWorkers: "block" });
    await signIn(page, number);
    await tap(page, "مفاتیح‌الجنان");
    await tap(page, "تایید");
    await tap(page, /باب: ادعیه/);
    const star = page.getByRole("button", { name: "علاقه‌مندی", pressed }).first();
    if (pressed) await star.waitFor();
    else await Promise.all([page.waitForResponse(/addFavorite/), star.tap()]);
  }
});
