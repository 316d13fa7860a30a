import type { Page } from "playwright-core";
import type { BenchResult } from "./bench_result";
import { slowFrames } from "./measure_frames";
import { median } from "./median";
import type { quranBench } from "./quran_page";
import { visitBench } from "./visit_bench";

declare global {
  interface Window {
    quranBench: typeof quranBench;
  }
}

/** The longest sura against the shortest, and a juz that scrolls by itself. */
export default async function benchQuran(page: Page): Promise<BenchResult[]> {
  await visitBench(page, "quran");

  const ratios: number[] = [];
  for (let run = 0; run < 21; run += 1) {
    const short = await page.evaluate(() => window.quranBench.measureOpening(108));
    const long = await page.evaluate(() => window.quranBench.measureOpening(2));
    // The first runs also load fonts and warm up the engine.
    if (run >= 4) ratios.push(long / short);
  }
  const slowShares: number[] = [];
  for (let run = 0; run < 5; run += 1) {
    slowShares.push(slowFrames(await page.evaluate(() => window.quranBench.measureFrames(300))));
  }
  return [
    { name: "first verse of sura 2 / of sura 108", ratio: median(ratios), limit: 1.5 },
    {
      name: "frames over 17 ms while juz 30 scrolls by itself / 5 % of them",
      ratio: median(slowShares),
      limit: 1,
    },
  ];
}
