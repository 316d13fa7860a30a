/*
 * Measures the cleaning and drawing of a long text in a bench page, then the opening of contents
 * in the app itself. The second part compares what a user waits for with the bare request, both
 * under the same delay.
 */
import type { Page } from "playwright-core";
import type { BenchResult } from "./bench_result";
import { median } from "./median";
import type {} from "./text_page";
import { delayAnswers, timeOpenings } from "./time_openings";
import { visitBench } from "./visit_bench";

/**
 * Runs in the page, so that the bare request meets the same delay as the app's own. Reading the
 * JSON counts as well.
 */
const timeRequests = (page: Page): Promise<number[]> =>
  page.evaluate(async () => {
    const times: number[] = [];
    for (let run = 0; run < 7; run += 1) {
      const start = performance.now();
      await (await fetch("/v1/content/contentApi/getContent/?id=5000")).json();
      times.push(performance.now() - start);
    }
    return times;
  });

export default async function benchContent(page: Page): Promise<BenchResult[]> {
  await visitBench(page, "text");
  const text = await page.evaluate(() => window.measureText());

  await page.context().grantPermissions(["notifications"]);
  await page.goto("/");
  await page.getByRole("button", { name: "انجام شد" }).click();
  await page.getByRole("button", { name: "ذره‌بین" }).click();
  await page.locator('ul[aria-label="عناوین"] button').first().waitFor();
  // After its first start the app goes on to load what it keeps.
  await page.waitForLoadState("networkidle");
  // If an opening made two requests in a row, it would take about 600 ms against 300, a ratio of 2
  // and far over the limit.
  await delayAnswers(page, 300);
  const selectors = { row: 'ul[aria-label="عناوین"] button', text: "article" };
  const ratios: number[] = [];
  for (let round = 0; round < 3; round += 1) {
    const openings = await timeOpenings(page, selectors);
    // Both medians come from the same round, so a machine that slows down between rounds slows
    // both sides.
    ratios.push(median(openings) / median(await timeRequests(page)));
  }
  await delayAnswers(page, 0);
  return [
    { name: "a text of 150 kB cleaned and drawn / as plain HTML", ratio: text, limit: 1.3 },
    {
      name: "a tap on a content until it is drawn / its bare request",
      ratio: median(ratios),
      limit: 1.3,
    },
  ];
}
