/*
 * Runs the counter's three measurements one after the other in a single page and reports their
 * ratios. The opening comes last, since it replaces the rows of both tables again and again, while
 * the first two work with what the app itself has stored.
 */
import type { Page } from "playwright-core";
import type { BenchResult } from "./bench_result";
import type {} from "./dhikr_page";
import { visitBench } from "./visit_bench";

/** The counter's taps, and its opening after years of use. */
export default async function benchDhikr(page: Page): Promise<BenchResult[]> {
  await visitBench(page, "dhikr");
  const storing = await page.evaluate(() => window.dhikrBench.measureStoring());
  const tap = await page.evaluate(() => window.dhikrBench.measureTap());
  const opening = await page.evaluate(() => window.dhikrBench.measureOpening());
  return [
    { name: "the last of 200 quick taps until all are stored / one bare update", ratio: storing, limit: 3 },
    { name: "a tap until its number is drawn / the tick of a check box", ratio: tap, limit: 1.2 },
    {
      name: "the dhikr counter with 5,000 runs and 300 saved dhikr / with none",
      ratio: opening,
      limit: 1.2,
    },
  ];
}
