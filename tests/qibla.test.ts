import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { openPhone, pagersRest } from "./browser";
import { startApp } from "./start_app";

/** Speaks for the compass that the computer doesn't have, and silences the browser's word that there is none. */
function turnCompass(alpha: number) {
  const name = "deviceorientationabsolute";
  addEventListener(name, (event) => event.isTrusted && event.stopImmediatePropagation());
  const event = Object.assign(new Event(name), { alpha, beta: 0 });
  setInterval(() => dispatchEvent(event), 50);
}

/** Opens the qibla finder on a phone in Tehran, whose compass shows so many degrees east of magnetic north. */
async function openQibla(heading?: number): Promise<Page> {
  const phone = await openPhone({
    permissions: ["notifications", "accelerometer", "gyroscope", "magnetometer", "geolocation"],
    geolocation: { latitude: 35.6892, longitude: 51.389 },
  });
  const page = await phone.newPage();
  if (heading !== undefined) await page.addInitScript(turnCompass, 360 - heading);
  await page.goto("/");
  await page.getByRole("button", { name: "انجام شد" }).tap();
  await tapQibla(page);
  return page;
}

const tapQibla = (page: Page) => page.getByRole("button", { name: "قبله‌نما" }).first().tap();

/** How far the compass's face and the arrow on it are turned. */
const readAngles = (page: Page) =>
  page.evaluate(() => {
    const arrow = document.querySelector<SVGElement>("svg g[style]");
    const face = arrow?.closest("div");
    return [face, arrow].map((element) => Number.parseFloat(element?.style.rotate ?? ""));
  });

test("the arrow points to the Kaaba however the phone is held", async () => {
  const page = await openQibla(90);
  // A compass in Tehran points about five degrees east of true north.
  await expect.poll(async () => (await readAngles(page))[0]).toBeCloseTo(-95, -1);
  await expect.poll(async () => (await readAngles(page))[1]).toBeCloseTo(218.3, 0);
});

test("the arrow points from where the phone was last, and says so, until it is known where it has travelled", async () => {
  const page = await openQibla(0);
  const phone = page.context();
  const direction = async () => (await readAngles(page))[1];
  const notice = page.getByText("آخرین موقعیت ثبت‌شدهٔ شما");
  await expect.poll(direction).toBeCloseTo(218.3, 0);
  await expect.poll(() => notice.count()).toBe(0);

  await page.goBack();
  await phone.setGeolocation(null);
  await tapQibla(page);
  await page.getByRole("alert").getByText("یافت نشد").waitFor();
  expect(await notice.isVisible()).toBe(true);
  expect(await direction()).toBeCloseTo(218.3, 0);

  await phone.setGeolocation({ latitude: 32.616, longitude: 44.024 });
  await page.getByRole("button", { name: "تنظیم قبله‌نما" }).tap();
  await expect.poll(direction).toBeCloseTo(199, 0);
  expect(await notice.count()).toBe(0);
});

test("without a compass and a network, the map shows the way from where it is tapped", async () => {
  const page = await openQibla();
  await page.evaluate(() => navigator.serviceWorker.ready);
  await page.context().setOffline(true);
  await page.getByText("به سنسور قطب‌نما مجهز نمی‌باشد").waitFor();
  await page.getByRole("tab", { name: "روی نقشه" }).tap();
  await pagersRest(page);
  await page.getByRole("region", { name: "روی نقشه" }).tap();
  await page.getByRole("dialog", { name: "قبله" }).waitFor();
});

test("an iPhone's user, who may be asked only by a tap, sees the button for it", async () => {
  const page = await startApp();
  await page.evaluate(() => {
    const requestPermission = async () => {
      Reflect.set(DeviceOrientationEvent, "requestPermission", async () => "granted");
      throw new DOMException("", "NotAllowedError");
    };
    Object.assign(DeviceOrientationEvent, { requestPermission });
  });
  await page.getByRole("button", { name: "قبله‌نما" }).first().tap();
  const button = page.getByRole("button", { name: "فعال‌سازی قطب‌نما" });
  await button.waitFor();
  const { y, height } = (await button.boundingBox())!;
  expect(y + height).toBeLessThan(800);
  await button.tap();
  await page.getByText("به سنسور قطب‌نما مجهز نمی‌باشد").waitFor();
});
