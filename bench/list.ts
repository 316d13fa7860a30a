import type { Page } from "playwright-core";
import type { BenchResult } from "./bench_result";
import type { listBench } from "./list_page";
import { slowFrames } from "./measure_frames";
import { median } from "./median";
import { visitBench } from "./visit_bench";

declare global {
  interface Window {
    listBench: typeof listBench;
  }
}

/** A list of 10,000 rows against one of 20, and against the time that a frame may take. */
export default async function benchList(page: Page): Promise<BenchResult[]> {
  await visitBench(page, "list");

  const ratios: number[] = [];
  for (let run = 0; run < 31; run += 1) {
    const short = await page.evaluate(() => window.listBench.measureFirstPicture(20));
    const long = await page.evaluate(() => window.listBench.measureFirstPicture(10_000));
    // The first runs also load fonts and warm up the engine.
    if (run >= 6) ratios.push(long / short);
  }
  const slowShares: number[] = [];
  for (let run = 0; run < 5; run += 1) {
    const frames = await page.evaluate(() => window.listBench.measureFrames(10_000, 200));
    slowShares.push(slowFrames(frames));
  }
  return [
    { name: "first picture of 10,000 rows / of 20 rows", ratio: median(ratios), limit: 1.5 },
    {
      name: "frames over 17 ms while 10,000 rows scroll / 5 % of them",
      ratio: median(slowShares),
      limit: 1,
    },
  ];
}
