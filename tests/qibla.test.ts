import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { openPhone } from "./browser";

/** Opens the qibla finder on a phone in Tehran. */
async function openQibla(): Promise<Page> {
  const phone = await openPhone({
    permissions: ["notifications", "geolocation"],
    geolocation: { latitude: 35.6892, longitude: 51.389 },
  });
  const page = await phone.newPage();
  await page.goto("/");
  await page.getByRole("button", { name: "انجام شد" }).tap();
  await page.getByRole("button", { name: "قبله‌نما" }).first().tap();
  return page;
}

/** Holds the phone's upper edge so many degrees east of magnetic north, as soon as the app asks for it. */
const holdPhone = (page: Page, heading: number) =>
  page.evaluate((alpha) => {
    const event = Object.assign(new Event("deviceorientationabsolute"), { alpha, beta: 0 });
    setInterval(() => dispatchEvent(event), 50);
  }, 360 - heading);

test("the arrow points to the Kaaba however the phone is held", async () => {
  const page = await openQibla();
  await holdPhone(page, 90);
  const angles = () =>
    page.evaluate(() => {
      const arrow = document.querySelector<SVGElement>("svg g[style]");
      const face = arrow?.closest("div");
      return [face, arrow].map((element) => Number.parseFloat(element?.style.rotate ?? ""));
    });
  // A compass in Tehran points about five degrees east of true north.
  await expect.poll(async () => (await angles())[0]).toBeCloseTo(-95, -1);
  expect((await angles())[1]).toBeCloseTo(218.3, 0);
});

test("without a compass and a network, the map shows the way from where it is tapped", async () => {
  const page = await openQibla();
  await page.evaluate(() => navigator.serviceWorker.ready);
  await page.context().setOffline(true);
  await page.getByText("به سنسور قطب‌نما مجهز نمی‌باشد").waitFor();
  await page.getByRole("tab", { name: "روی نقشه" }).tap();
  await page.getByRole("region", { name: "روی نقشه" }).tap();
  await page.getByRole("dialog", { name: "قبله" }).waitFor();
}, 120_000);
