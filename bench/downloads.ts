import type { Page } from "playwright-core";
import type { BenchResult } from "./bench_result";
import type { downloadsBench } from "./downloads_page";
import { slowFrames } from "./measure_frames";

declare global {
  interface Window {
    downloadsBench: typeof downloadsBench;
  }
}

const median = (values: number[]): number => values.sort((a, b) => a - b)[values.length >> 1]!;

async function repeat(runs: number, measure: () => Promise<number>): Promise<number> {
  const values: number[] = [];
  for (let run = 0; run < runs; run += 1) values.push(await measure());
  return median(values);
}

export default async function benchDownloads(page: Page): Promise<BenchResult[]> {
  await page.goto("/bench/downloads.html");
  await page.waitForFunction(() => "downloadsBench" in window);
  const transfer = await repeat(7, () => page.evaluate(() => window.downloadsBench.measureTransfer()));

  const open = () => page.evaluate(() => window.downloadsBench.measureOpening());
  await page.evaluate(() => window.downloadsBench.fill(10));
  await repeat(5, open);
  const short = await repeat(31, open);
  await page.evaluate(() => window.downloadsBench.fill(1000));
  const long = await repeat(31, open);

  const frames = () => page.evaluate(() => window.downloadsBench.measureFrames());
  const slow = await repeat(5, async () => slowFrames(await frames()));
  return [
    { name: "64 MB into private storage / the same thrown away", ratio: transfer, limit: 4 },
    { name: "the list of 1,000 downloads / of 10", ratio: long / short, limit: 1.3 },
    { name: "frames over 17 ms in that list during a download / 5 % of them", ratio: slow, limit: 1 },
  ];
}
