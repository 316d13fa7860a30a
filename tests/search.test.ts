import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { compose, openPage } from "./browser";

const tap = (page: Page, name: string | RegExp) => page.getByRole("button", { name }).first().tap();

/** The main page on a new phone. A moment after it has come, the first start asks for permissions. */
async function openMainPage(): Promise<Page> {
  const page = await openPage("/", { permissions: ["notifications"], serviceWorkers: "block" });
  await page.addLocatorHandler(page.getByRole("button", { name: "انجام شد" }), (done) => done.tap());
  return page;
}

/** The phone's keyboard still composes the last word when its search key is pressed. */
async function search(page: Page, text: string): Promise<void> {
  await page.getByRole("searchbox").fill("");
  await compose(page, text);
  await page.keyboard.press("Enter");
}

test("no frame stays around what led to where the user has typed", async () => {
  const page = await openMainPage();
  await tap(page, /چیزی را جستجو کنید/);
  await page.getByRole("searchbox").tap();
  await page.keyboard.press("a");
  await page.goBack();
  const opener = page.getByRole("button", { name: /چیزی را جستجو کنید/ });
  await expect.poll(() => opener.evaluate((button) => button.matches(":focus"))).toBe(true);
  expect(await opener.evaluate((button) => button.matches(":focus-visible"))).toBe(false);
});

test("one search finds prayers, suras and menus, and is narrowed to a part of the app", async () => {
  const page = await openMainPage();
  await tap(page, /چیزی را جستجو کنید/);
  await search(page, "الرحمن");
  await page.getByRole("button", { name: "سوره الرحمن", exact: true }).first().waitFor();

  await search(page, "دعا");
  await page.getByRole("button", { name: "دعاهای مشهور" }).waitFor();
  const prayers = page.getByRole("region", { name: "نتایج مرتبط با ادعیه" });
  await prayers.waitFor();

  await search(page, "سورهٔ");
  const contents = page.getByRole("region", { name: "نتایج مرتبط با عناوین" });
  await contents.getByRole("button", { name: "نمایش بیشتر" }).tap();
  await contents.getByRole("button", { name: "نمایش همه" }).tap();
  await page.getByRole("list", { name: "نتایج مرتبط با عناوین" }).getByText("سورهٔ یوسف").waitFor();
  await page.goBack();
  await search(page, "دعا");

  await tap(page, "جستجوی پیشرفته");
  await page.getByRole("checkbox", { name: "کتابخانه" }).check();
  await tap(page, "اعمال فیلتر");
  await page.getByRole("button", { name: "جستجو در: کتابخانه" }).waitFor();
  await prayers.waitFor({ state: "hidden" });
  await search(page, "دانستنی");
  const books = page.getByRole("region", { name: "نتایج مرتبط با کتابخانه" });
  await books.getByText("زهرا موسوی").waitFor();
  await tap(page, /^نویسنده/);
  await page.getByRole("checkbox", { name: "انتخاب همه" }).uncheck();
  await page.getByRole("checkbox", { name: "علی رضایی" }).check();
  await tap(page, "اعمال فیلتر");
  await books.getByText("زهرا موسوی").waitFor({ state: "hidden" });
  await books.getByText("علی رضایی").waitFor();

  await search(page, "دعا");
  await tap(page, "پاک کردن فیلتر");
  await prayers.waitFor();
});

test("the contents lead to those of one kind and to what a filter lets through", async () => {
  const page = await openMainPage();
  await tap(page, "ذره‌بین");
  const contents = page.getByRole("list", { name: "عناوین" });
  await contents.getByRole("button").first().waitFor();
  await tap(page, "ویدئو");
  await page.getByRole("list", { name: "ویدئو" }).getByRole("button").first().waitFor();

  await tap(page, "فیلتر");
  await page.getByRole("combobox").tap();
  await page.getByRole("option", { name: "سوره‌ها در یک نگاه" }).tap();
  await tap(page, "شمار آیه‌ها");
  await page.getByRole("checkbox", { name: "بیش از ۱۰۰" }).check();
  await page.getByText("18 نتیجه").waitFor();
  await tap(page, "فیلتر کن");
  const results = page.getByRole("list", { name: "نتیجه فیلتر" });
  await expect.poll(() => results.getByRole("button").count()).toBe(18);
});
