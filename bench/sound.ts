/*
 * Opens the sound page and reports the ratio from `measureStart`, which is already the middle of
 * its own rounds, so one call is enough.
 */
import type { Page } from "playwright-core";
import type { BenchResult } from "./bench_result";
import type {} from "./sound_page";
import { visitBench } from "./visit_bench";

export default async function benchSound(page: Page): Promise<BenchResult[]> {
  await visitBench(page, "sound");
  const ratio = await page.evaluate(() => window.measureStart());
  return [{ name: "a downloaded sound until it plays / a bare audio element", ratio, limit: 1.5 }];
}
