/*
 * Opens the database page and reports its one ratio: a read through the worker may take three
 * times as long as inside it.
 */
import type { Page } from "playwright-core";
import type { BenchResult } from "./bench_result";
import type {} from "./database_page";
import { visitBench } from "./visit_bench";

export default async function benchDatabase(page: Page): Promise<BenchResult[]> {
  await visitBench(page, "database");
  const ratio = await page.evaluate(() => window.measureRead());
  return [{ name: "verses read by their keys through the worker / inside it", ratio, limit: 3 }];
}
