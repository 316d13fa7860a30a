import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { openPhone } from "./browser";

const minute = 60_000;

/** A phone on which it is 12:00 of the first day of spring, with the calendar open and the azan switched on. */
async function openWithAzan(): Promise<Page> {
  const phone = await openPhone({ permissions: ["notifications"] });
  const page = await phone.newPage();
  await page.clock.install({ time: new Date("2026-03-21T12:00:00+03:30") });
  await page.goto("/");
  await page.getByRole("button", { name: "انجام شد" }).tap();
  await page.getByText("تقویم").first().tap();
  await page.clock.runFor(1000);
  await page.getByRole("button", { name: "بله" }).tap();
  await page.getByRole("button", { name: "ذخیره تنظیمات" }).tap();
  await page.getByRole("button", { name: "پخش اذان" }).waitFor();
  return page;
}

test("the azan rings at its minute over whatever is open, and its report says so", async () => {
  const page = await openWithAzan();
  await page.clock.fastForward(10 * minute);
  expect(await page.getByText("اذان ظهر به افق").count()).toBe(0);
  await page.clock.fastForward(minute);
  await page.getByText("اذان ظهر به افق").waitFor();
  await page.getByRole("button", { name: "بی‌صدا" }).tap();
  await page.getByRole("button", { name: "با صدا" }).waitFor();
  await page.getByRole("button", { name: "بستن" }).tap();
  await page.getByRole("button", { name: "منو" }).tap();
  await page.getByRole("button", { name: "گزارش اذان" }).tap();
  await page.getByText("پخش شده").waitFor();
});

test("whoever looks at something else gets a notification, and the azan waits for him", async () => {
  const page = await openWithAzan();
  await page.evaluate(() => {
    Object.defineProperty(document, "visibilityState", { value: "hidden", configurable: true });
    return navigator.serviceWorker.ready;
  });
  await page.clock.fastForward(11 * minute);
  const shown = () =>
    page.evaluate(async () => {
      const registration = await navigator.serviceWorker.getRegistration();
      return (await registration!.getNotifications()).map(({ title }) => title);
    });
  await expect.poll(shown).toEqual(["اذان ظهر به افق تهران"]);
  await page.getByRole("button", { name: "بستن" }).tap();
  await expect.poll(shown).toEqual([]);
});

test("an azan that the phone has slept through does not ring later, but is told", async () => {
  const page = await openWithAzan();
  await page.clock.fastForward(60 * minute);
  await page.getByText("اذان ظهر پخش نشد").waitFor();
  expect(await page.getByText("اذان ظهر به افق").count()).toBe(0);
});
