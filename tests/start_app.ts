import type { Locator, Page } from "playwright-core";
import { expect } from "vitest";
import { openPhone } from "./browser";

/** Starts the app on a new phone and leaves the permissions, which it asks for once. */
export async function startApp(options = {}): Promise<Page> {
  const phone = await openPhone({ permissions: ["notifications"], ...options });
  const page = await phone.newPage();
  await page.goto("/");
  await page.getByRole("button", { name: "انجام شد" }).tap();
  return page;
}

/** Signs in from the main page and returns there. */
export async function signIn(page: Page): Promise<void> {
  await enterCode(page, "09123456789");
  await page.getByRole("heading", { name: "مریم حسینی" }).waitFor();
  await page.getByRole("button", { name: "صفحه اصلی" }).tap();
}

/** Signs in from the main page of a phone that someone else has used: the app begins anew for that. */
export async function signInAsAnother(page: Page, number: string): Promise<void> {
  await Promise.all([page.waitForEvent("load"), enterCode(page, number)]);
  await page.getByRole("button", { name: "منو" }).waitFor();
}

async function enterCode(page: Page, number: string): Promise<void> {
  await page.getByRole("button", { name: "پروفایل" }).tap();
  await page.getByRole("button", { name: "ورود به حساب" }).tap();
  await page.getByLabel("ایمیل / شماره همراه").fill(number);
  await page.getByRole("checkbox").tap();
  await page.getByRole("button", { name: "ورود به برنامه" }).tap();
  await page.getByLabel("کد تایید 5 رقمی").fill("12345");
}

/** Opens an app far down the main page. Pictures that come meanwhile may move it away from the finger. */
export async function openApp(page: Page, name: string, onItsScreen: Locator): Promise<void> {
  const open = async () => {
    await page.getByText(name, { exact: true }).first().tap({ timeout: 5000 });
    await onItsScreen.waitFor({ timeout: 5000 });
    return true;
  };
  await expect.poll(() => open().catch(() => false), { timeout: 40_000 }).toBe(true);
}
