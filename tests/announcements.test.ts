import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { openPage } from "./browser";

/** What the service worker does when the user taps a notification. */
const tapNotification = (page: Page, extras: object) =>
  page.evaluate(async (intent) => {
    const storage = await caches.open("intents");
    await storage.put("/intents/1", Response.json(intent));
    new BroadcastChannel("intents").postMessage(undefined);
  }, extras);

const tap = (page: Page, button: string) => page.getByRole("button", { name: button, exact: true }).tap();

test("a tapped notification leads to the inbox, which asks for a sign-in only where one is missing", async () => {
  const page = await openPage("/", { serviceWorkers: "block" });
  await page.getByRole("main").first().waitFor();
  await tapNotification(page, { projectName: "notification" });
  await tap(page, "ورود به حساب");
  await page.getByRole("textbox").fill("09123456789");
  await page.getByRole("checkbox").tap();
  await tap(page, "ورود به برنامه");
  await page.getByRole("textbox", { name: "کد" }).fill("12345");

  const messages = page.getByRole("list", { name: "اطلاعیه‌های من" });
  await messages.getByRole("listitem").first().waitFor();
  const scrollToEnd = () =>
    messages.evaluate(({ parentElement: scroller }) => scroller!.scrollTo(0, scroller!.scrollHeight));
  // A real tap would first scroll to the button, and scrolling on asks for the next page by itself.
  const retry = () =>
    page.getByRole("button", { name: "تلاش مجدد" }).evaluate((button: HTMLElement) => button.click());
  const furtherPages = /getUserNotifications.*lastId/;
  let status = 500;
  await page.route(furtherPages, (route) => route.fulfill({ status, json: {} }));
  await scrollToEnd();
  await page.getByRole("button", { name: "تلاش مجدد" }).waitFor();
  expect(await page.getByRole("dialog").count()).toBe(0);

  status = 401;
  await retry();
  await page.getByRole("dialog").waitFor();
  await page.unroute(furtherPages);
  await page.goBack();
  await retry();
  await messages.locator("[aria-setsize='20']").first().waitFor();
});
