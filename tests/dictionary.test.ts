import type { Page } from "playwright-core";
import { test } from "vitest";
import { pagersRest } from "./browser";
import { startApp } from "./start_app";

const tap = (page: Page, name: string) => page.getByRole("button", { name, exact: true }).first().tap();

test("a word is found by its letter and by a search, and read without the service", async () => {
  const page = await startApp({ serviceWorkers: "block" });
  await page.route(/\/v1\//, (route) => route.abort());
  await tap(page, "دیکشنری");
  await tap(page, "ت");
  await tap(page, "توقیع");
  await page.getByText("پای نامه‌ای").waitFor();
  await page.goBack();

  await tap(page, "جستجوی دیکشنری");
  await page.getByRole("searchbox").fill("سهله");
  await tap(page, "مسجد سهله");
  await page.getByText("مسجدی کهن در کوفه").waitFor();
  await page.goBack();
  await page.getByRole("searchbox").fill("اشخاص");
  await page.getByRole("tab", { name: "برحسب موضوع" }).tap();
  await pagersRest(page);
  await tap(page, "اشخاص 16 واژه");
  await tap(page, "شیخ صدوق");
  await page.getByText("آرامگاه او در شهر ری").waitFor();
});
