/*
 * Measures the storing of a large file, the opening of a long list and the list's frames during a
 * download. Transfer and frames give one sample a call, so `repeat` takes their median here, while
 * the opening finds its own inside the page.
 */
import type { Page } from "playwright-core";
import type { BenchResult } from "./bench_result";
import type { downloadsBench } from "./downloads_page";
import { slowFrames } from "./measure_frames";
import { median } from "./median";
import { visitBench } from "./visit_bench";

/**
 * Only the type of the page's object is imported, as running that module here would start the app
 * outside a browser.
 */
declare global {
  interface Window {
    downloadsBench: typeof downloadsBench;
  }
}

/**
 * Waits for each run before the next, since runs at the same time would slow each other.
 */
async function repeat(runs: number, measure: () => Promise<number>): Promise<number> {
  const values: number[] = [];
  for (let run = 0; run < runs; run += 1) values.push(await measure());
  return median(values);
}

export default async function benchDownloads(page: Page): Promise<BenchResult[]> {
  await visitBench(page, "downloads");
  const transfer = await repeat(7, () => page.evaluate(() => window.downloadsBench.measureTransfer()));

  const opening = await page.evaluate(() => window.downloadsBench.measureOpening());
  const frames = () => page.evaluate(() => window.downloadsBench.measureFrames());
  const slow = await repeat(5, async () => slowFrames(await frames()));
  return [
    { name: "64 MB into private storage / the browser's own way", ratio: transfer, limit: 1.5 },
    { name: "the list of 1,000 downloads / of 10", ratio: opening, limit: 1.3 },
    { name: "frames over 17 ms in that list during a download / 5 % of them", ratio: slow, limit: 1 },
  ];
}
