import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { openPage } from "./browser";

const tap = (page: Page, button: string) => page.getByRole("button", { name: button, exact: true }).tap();

/** Starts the app on a new phone and goes to the profile tab. */
async function openProfile(): Promise<Page> {
  const page = await openPage("/", { permissions: ["notifications"], serviceWorkers: "block" });
  // The first start asks for permissions, a moment after the main page has come.
  await page.addLocatorHandler(page.getByRole("button", { name: "انجام شد" }), (done) => done.tap());
  await tap(page, "پروفایل");
  return page;
}

async function askForCode(page: Page, identifier: string): Promise<void> {
  await tap(page, "ورود به حساب");
  await page.getByLabel("ایمیل / شماره همراه").fill(identifier);
  await page.getByRole("checkbox").tap();
  await tap(page, "ورود به برنامه");
}

const userName = (page: Page) => page.getByRole("heading", { name: "مریم حسینی" });
const code = (page: Page) => page.getByLabel("کد تایید 5 رقمی");

test("the user signs in by mobile number, is still signed in after a restart, and signs out", async () => {
  const page = await openProfile();
  await askForCode(page, "۰۹۱۲۳۴۵۶۷۸۹");
  await code(page).fill("۱۲۳۴۵");
  await userName(page).waitFor();

  await page.reload();
  await tap(page, "منو");
  await tap(page, "خروج از حساب کاربری");
  await tap(page, "بله");
  await tap(page, "پروفایل");
  await page.getByRole("button", { name: "ورود به حساب" }).waitFor();
  expect(await userName(page).count()).toBe(0);
});

test("a wrong code is told, and the right one signs in by e-mail", async () => {
  const page = await openProfile();
  await askForCode(page, "maryam@example.ir");
  await code(page).fill("54321");
  await page.getByRole("alertdialog", { name: "کد تایید وارد شده اشتباه است." }).waitFor();
  await page.keyboard.press("Escape");
  await code(page).fill("12345");
  await userName(page).waitFor();
});
