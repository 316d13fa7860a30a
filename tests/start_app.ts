import type { Page } from "playwright-core";
import { openPhone } from "./browser";

/** Starts the app on a new phone and leaves the permissions, which it asks for once. */
export async function startApp(options = {}): Promise<Page> {
  const phone = await openPhone({ permissions: ["notifications"], ...options });
  const page = await phone.newPage();
  await page.goto("/");
  await page.getByRole("button", { name: "انجام شد" }).tap();
  return page;
}

/** All tests share one stand-in of the service: what one does there must not meet another. */
export const newNumber = () => `0912${Math.floor(Math.random() * 1e7)}`.padEnd(11, "0");

/** Signs in from the main page and returns there. */
export async function signIn(page: Page, number = newNumber()): Promise<void> {
  await askForCode(page, number);
  await enterCode(page);
  await page.getByRole("heading", { name: "مریم حسینی" }).waitFor();
  await page.getByRole("button", { name: "صفحه اصلی" }).tap();
}

/** Signs in from the main page of a phone that someone else has used: the app begins anew for that. */
export async function signInAsAnother(page: Page, number = newNumber()): Promise<void> {
  await askForCode(page, number);
  await Promise.all([page.waitForEvent("load"), enterCode(page)]);
  await page.getByRole("button", { name: "منو" }).waitFor();
}

export async function askForCode(page: Page, number = newNumber()): Promise<void> {
  await page.getByRole("button", { name: "پروفایل" }).tap();
  await page.getByRole("button", { name: "ورود به حساب" }).tap();
  await page.getByLabel("ایمیل / شماره همراه").fill(number);
  await page.getByRole("checkbox").tap();
  await page.getByRole("button", { name: "ورود به برنامه" }).tap();
}

export const enterCode = (page: Page) => page.getByLabel("کد تایید 5 رقمی").fill("12345");
