import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { promptTexts } from "../src/features/abstinence/reminders/reminder_texts";
import { isInSight, listNotifications, pagersRest, readStoredSettings } from "./browser";
import { signIn, startApp } from "./start_app";

test("forty days that the user makes for himself begin on the day that he taps", async () => {
  const page = await startApp();
  await signIn(page);
  await page.getByText("چلهٔ ترک گناه").first().tap();
  await page.getByRole("button", { name: "ایجاد چله" }).tap();

  await page.getByRole("button", { name: "عنوان گناه" }).tap();
  // However little room the list of them has, one may name another.
  await page.setViewportSize({ width: 640, height: 360 });
  await expect.poll(() => isInSight(page.getByLabel("یا عنوان گناه خود را تایپ کنید"))).toBe(true);
  await page.setViewportSize({ width: 360, height: 800 });
  await page.getByRole("checkbox", { name: "ترک دروغ" }).tap();
  await page.getByRole("button", { name: "تایید", exact: true }).tap();

  await page.getByRole("button", { name: "تاریخ شروع" }).tap();
  const dialog = page.getByRole("dialog");
  await dialog.getByRole("button", { name: "تایید و ذخیره" }).tap();
  await page.getByRole("button", { name: "ایجاد چله", exact: true }).tap();
  await page.getByText("تاریخ شروع را وارد کنید").waitFor();
  await page.getByRole("button", { name: "تاریخ شروع" }).tap();
  await dialog.getByRole("button", { name: "ماه بعدی" }).tap();
  await pagersRest(page);
  await dialog.getByRole("button", { name: /^12 / }).tap();
  const day = await dialog.getByRole("button", { name: /^12 /, pressed: true }).getAttribute("aria-label");
  await dialog.getByRole("button", { name: "تایید و ذخیره" }).tap();

  await page.getByRole("button", { name: "ایجاد چله", exact: true }).tap();
  await page.getByRole("button", { name: "متوجه شدم" }).tap();
  await page.getByText(`شروع از ${day}`).waitFor();
});

async function joinProgramme(page: Page): Promise<void> {
  await page.getByText("چلهٔ ترک گناه").first().tap();
  await page.getByRole("button", { name: "چله عمومی", exact: true }).tap();
  await page.getByRole("button", { name: "ترک غیبت" }).tap();
  await page.getByRole("button", { name: "عضویت در چله", exact: true }).tap();
}

test("a day of a programme that was joined gets its score", async () => {
  const page = await startApp();
  await signIn(page);
  await joinProgramme(page);
  await page.getByRole("button", { name: "امتیاز بده" }).tap();
  await page.getByRole("button", { name: "ثبت امتیاز", exact: true }).tap();
  await page.getByText("امتیاز ثبت شد").waitFor();
});

test("who opens the app late in the evening is asked for the day's score, though the reminders are planned anew", async () => {
  const page = await startApp();
  await signIn(page);
  await joinProgramme(page);
  // At nine in Tehran, three days later.
  const asked = new Date();
  asked.setUTCDate(asked.getUTCDate() + 3);
  asked.setUTCHours(17, 30, 0, 0);
  await expect.poll(() => readStoredSettings(page)).toContain(String(asked.getTime()));
  await page.evaluate(() => navigator.serviceWorker.ready);
  await page.close();

  const later = await page.context().newPage();
  await later.clock.install({ time: asked.getTime() + 1_800_000 });
  await later.goto("/");
  await expect.poll(() => listNotifications(later)).toEqual([promptTexts.fa.title]);
});
