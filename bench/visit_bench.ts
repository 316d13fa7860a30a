import type { Page } from "playwright-core";

/** Opens the page of a measurement, by the name of its file, and waits until it can measure. */
export async function visitBench(page: Page, name: string): Promise<void> {
  await page.goto(`/bench/page.html?${name}`);
  await page.waitForFunction(() => "ready" in document.documentElement.dataset);
}
