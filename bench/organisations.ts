/*
 * Measures an organisation's screens in one visit: two ratios against bare requests, then how
 * smoothly its posts scroll. The page works out the ratios itself, while the frame times come back
 * raw and are judged here by `slowFrames`.
 */
import type { Page } from "playwright-core";
import type { BenchResult } from "./bench_result";
import { slowFrames } from "./measure_frames";
import { median } from "./median";
import type {} from "./organisations_page";
import { delayAnswers } from "./time_openings";
import { visitBench } from "./visit_bench";

/** The page of an organisation, and its posts. */
export default async function benchOrganisations(page: Page): Promise<BenchResult[]> {
  await visitBench(page, "organisations");
  await delayAnswers(page, 300);
  const head = await page.evaluate(() => window.organisationsBench.measureHead());
  const posts = await page.evaluate(() => window.organisationsBench.measurePosts());
  // The delay belongs to the two request ratios above; scrolling is measured without it.
  await delayAnswers(page, 0);
  const slowShares: number[] = [];
  for (let run = 0; run < 3; run += 1) {
    // Of 1,000 frames, 50 over 17 ms give 50 / 1000 / 0.05 = 1, just the limit.
    slowShares.push(slowFrames(await page.evaluate(() => window.organisationsBench.measureFrames())));
  }
  return [
    { name: "a tap on an organisation to its head / its bare request", ratio: head, limit: 1.3 },
    { name: "a tap on its posts to the first one / their bare request", ratio: posts, limit: 1.3 },
    { name: "frames over 17 ms while 300 posts scroll / 5 % of them", ratio: median(slowShares), limit: 1 },
  ];
}
