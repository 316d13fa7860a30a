import type { Page } from "playwright-core";
import type { BenchResult } from "./bench_result";
import type {} from "./sound_page";

export default async function benchSound(page: Page): Promise<BenchResult[]> {
  await page.goto("/bench/sound.html");
  await page.waitForFunction(() => "measureStart" in window);
  const ratio = await page.evaluate(() => window.measureStart());
  return [{ name: "a downloaded sound until it plays / a bare audio element", ratio, limit: 1.5 }];
}
