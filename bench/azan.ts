/*
 * Opens the bench page for azans and turns its two measurements into results, each a ratio that
 * may reach 2. Planning is measured to its end before the day taps begin, so that neither disturbs
 * the other's times.
 */
import type { Page } from "playwright-core";
import type {} from "./azan_page";
import type { BenchResult } from "./bench_result";
import { visitBench } from "./visit_bench";

export default async function benchAzan(page: Page): Promise<BenchResult[]> {
  await page.context().grantPermissions(["notifications"]);
  await visitBench(page, "azan");
  const planning = await page.evaluate(() => window.azanBench.measurePlanning());
  const day = await page.evaluate(() => window.azanBench.measureDay());
  return [
    { name: "the azans of 30 days planned / so many rows in one transaction", ratio: planning, limit: 2 },
    { name: "a tap on another day until its times stand / the tick of a box", ratio: day, limit: 2 },
  ];
}
