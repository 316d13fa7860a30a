/*
 * Measures the opening of a campaign, then taps on it with and without live totals. The opening
 * runs with answers held back by 300 ms, so that the wait for requests outweighs the drawing. The
 * campaign then stays open for nine rounds: each times 50 taps in quiet, starts the messages,
 * times 50 more and stops them.
 */
import type { Page } from "playwright-core";
import type { BenchResult } from "./bench_result";
import type {} from "./campaigns_page";
import { median } from "./median";
import { delayAnswers } from "./time_openings";
import { visitBench } from "./visit_bench";

const taps = 50;
const messagesPerSecond = 50;

/**
 * Goes on growing over the rounds, so that no message repeats an earlier total.
 */
let totalCount = 50_000;

/** Publishes new totals of the campaign until the function that it returns is called. */
async function publishTotals(page: Page): Promise<() => void> {
  // The requests leave from this process and not from the page, so they need a whole address.
  const address = new URL("/stand-in/campaigns/1", page.url());
  const card = page.locator("[data-variant=campaign] section");
  const before = await card.textContent();
  // 1000 / 50 makes one message every 20 ms. None waits for the answer to the one before.
  const timer = setInterval(() => {
    totalCount += 1;
    void fetch(address, { method: "POST", body: JSON.stringify({ totalCount }) });
  }, 1000 / messagesPerSecond);
  // They come once the app is connected.
  while ((await card.textContent()) === before) await page.waitForTimeout(100);
  return () => clearInterval(timer);
}

/** The counter of a campaign, whose totals come live. */
export default async function benchCampaigns(page: Page): Promise<BenchResult[]> {
  await visitBench(page, "campaigns");
  await delayAnswers(page, 300);
  const opening = await page.evaluate(() => window.campaignsBench.measureOpening());
  await delayAnswers(page, 0);

  await page.evaluate(() => window.campaignsBench.open());
  const measureTaps = () => page.evaluate((taps) => window.campaignsBench.measureTaps(taps), taps);
  const ratios: number[] = [];
  for (let round = 0; round < 9; round += 1) {
    const quiet = await measureTaps();
    const stop = await publishTotals(page);
    ratios.push((await measureTaps()) / quiet);
    stop();
  }
  return [
    { name: "a tap on a campaign until taps count / its bare request", ratio: opening, limit: 1.3 },
    { name: "50 taps while 50 live messages a second arrive / without", ratio: median(ratios), limit: 1.2 },
  ];
}
