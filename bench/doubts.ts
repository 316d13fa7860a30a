/*
 * Measures the first sync of questions in a bench page, then the opening of questions in the app
 * with quick and with slow answers. An opening that waited for a request would take over 2 s in
 * the slow case and go far beyond the limit of 1.5.
 */
import type { Page } from "playwright-core";
import type { BenchResult } from "./bench_result";
import type {} from "./doubts_page";
import { median } from "./median";
import { delayAnswers, timeOpenings } from "./time_openings";
import { visitBench } from "./visit_bench";

const selectors = {
  row: 'ul[aria-label="همه شبهات"] button',
  text: '[data-route="DoubtDetailsScreen"] h2',
};

/** Questions on a new phone, and those that it has. */
export default async function benchDoubts(page: Page): Promise<BenchResult[]> {
  await visitBench(page, "doubts");
  const sync = await page.evaluate(() => window.measureDoubtSync());

  await page.context().grantPermissions(["notifications"]);
  await page.goto("/");
  await page.getByRole("button", { name: "انجام شد" }).click();
  await page.getByText("پرسش و پاسخ", { exact: true }).first().click();
  // Once a row is there, the list has its questions, and the timing does not include their first
  // arrival.
  await page.locator(selectors.row).first().waitFor();
  const fast = await timeOpenings(page, selectors);
  await delayAnswers(page, 2000);
  const slow = await timeOpenings(page, selectors);
  await delayAnswers(page, 0);
  return [
    {
      name: "the first sync of 3,000 questions / their rows in one bare transaction",
      ratio: sync,
      limit: 1.5,
    },
    {
      name: "a tap on a question that the phone has until its text, answers taking 2 s / taking none",
      ratio: median(slow) / median(fast),
      limit: 1.5,
    },
  ];
}
