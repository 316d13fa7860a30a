import type { Page, Route } from "playwright-core";
import { test } from "vitest";
import { openPage } from "./browser";
import { signIn, startApp } from "./start_app";

const tap = (page: Page, name: string | RegExp) => page.getByRole("button", { name }).first().tap();

/** Opens a sura as users find it. */
async function openSura(page: Page, name: string): Promise<void> {
  await tap(page, /چیزی را جستجو کنید/);
  await page.getByRole("searchbox").fill(name);
  await page.keyboard.press("Enter");
  const suras = page.getByRole("region", { name: "نتایج مرتبط با قرآن" });
  await suras.getByRole("button", { name: `سوره ${name}` }).tap();
  // Unlike a mere wait, this also closes what the app asks meanwhile.
  await page.getByRole("heading", { name: `سوره ${name} قرآن کریم` }).tap({ trial: true });
}

test("a sura is read in pages, recited from one to the next, and opens on the last one after a restart", async () => {
  const page = await openPage("/", { permissions: ["notifications"], serviceWorkers: "block" });
  // A moment after the first start, the app asks for permissions.
  await page.addLocatorHandler(page.getByRole("button", { name: "انجام شد" }), (done) => done.tap());
  await openSura(page, "بقره");
  await tap(page, "تنظیمات");
  await page.getByRole("radio", { name: "صفحه‌بندی" }).check();
  await tap(page, "ذخیره تنظیمات");
  await page.getByRole("button", { name: "صفحه1/48" }).waitFor();

  await tap(page, "قرائت و ترجمه");
  const recitations = page.getByRole("dialog", { name: "قرائت و ترجمه" }).getByRole("button");
  await recitations.filter({ hasText: "قاری نمونه ۲" }).last().tap();
  await tap(page, "بیشتر");
  await page.getByRole("menuitem", { name: "پخش ترتیبی صوت" }).tap();
  await page.getByRole("button", { name: "صفحه2/48" }).waitFor({ timeout: 60_000 });

  await page.reload();
  await openSura(page, "بقره");
  await page.getByRole("button", { name: /صفحه[2-4]\/48/ }).waitFor();
});

test("who allows no notifications can set the reminder of the completion all the same", async () => {
  const page = await startApp({ permissions: [] });
  await tap(page, "بله");
  await signIn(page);
  await tap(page, "قرآن");
  await tap(page, /تنظیم یادآور ختم قرآن/);
  await tap(page, "انجام شد");
  await tap(page, "بله");
  await page.getByRole("checkbox", { name: "اعلان ختم قرآن" }).tap();
  await tap(page, "اعمال تنظیمات");
  await page.getByText("با موفقیت").waitFor();
});

test("who leaves a page of the common completion while its report fails, or has no time left for it, is told", async () => {
  const page = await startApp({ serviceWorkers: "block" });
  await signIn(page);
  await tap(page, "قرآن");
  const openPageToRead = async () => {
    await tap(page, /شرکت در ختم سراسری قرآن/);
    await tap(page, "متوجه شدم");
  };
  const reports: Route[] = [];
  await page.route(/addConcludeQuranPage/, (route) => void reports.push(route));
  await openPageToRead();
  await tap(page, "خوانده شد");
  await tap(page, "اتمام");
  await page.getByRole("alertdialog").waitFor();
  await page.goBack();
  await page.goBack();
  await page.getByRole("button", { name: "خوانده شد" }).waitFor({ state: "detached" });
  await reports[0]!.abort();
  await page.getByText("این صفحه برای ختم قرآن ثبت نشد.").waitFor();

  await page.route(/getQuranPage/, async (route) => {
    const response = await route.fetch();
    const { data } = await response.json();
    await route.fulfill({ response, json: { data: { ...data, remaimgTime: "0:00" } } });
  });
  await openPageToRead();
  await tap(page, "پایان قرائت");
  await page.getByRole("button", { name: "خوانده شد" }).waitFor({ state: "detached" });
});
