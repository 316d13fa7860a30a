import type { Page } from "playwright-core";
import type { BenchResult } from "./bench_result";

const median = (values: number[]): number => values.sort((a, b) => a - b)[values.length >> 1]!;

/** Taps what a selector finds, one after the other and again from the start, and gives the milliseconds until each change was drawn. */
const timeTaps = (page: Page, selector: string): Promise<number[]> =>
  page.evaluate(async (found) => {
    const times: number[] = [];
    const elements = document.querySelectorAll<HTMLElement>(found);
    for (let tap = 0; tap < 30; tap += 1) {
      await new Promise((resolve) => setTimeout(resolve, 100));
      const start = performance.now();
      elements[tap % elements.length]!.click();
      await new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
      times.push(performance.now() - start);
    }
    // The first ones also load code.
    return times.slice(5);
  }, selector);

/** The share of some seconds in which the page was busy. */
async function busyShare(page: Page, seconds: number): Promise<number> {
  const session = await page.context().newCDPSession(page);
  // Not by the clock: on a busy machine that also runs while others work.
  await session.send("Performance.enable", { timeDomain: "threadTicks" });
  const workTime = async () => {
    const { metrics } = await session.send("Performance.getMetrics");
    return metrics.find(({ name }) => name === "TaskDuration")!.value;
  };
  const before = await workTime();
  await page.waitForTimeout(seconds * 1000);
  return ((await workTime()) - before) / seconds;
}

/** The calendar's page, with its counter and the narrations that run by. */
export default async function benchCalendar(page: Page): Promise<BenchResult[]> {
  await page.goto("/kit.html?sample=CheckBox");
  await page.getByRole("checkbox").first().waitFor();
  const ticks = await timeTaps(page, "input[type=checkbox]:enabled");

  await page.context().grantPermissions(["notifications"]);
  await page.goto("/");
  await page.getByRole("button", { name: "انجام شد" }).click();
  await page.getByRole("button", { name: "تقویم" }).first().click();
  for (const answer of ["فعلاً نه", "خیر"]) await page.getByRole("button", { name: answer }).click();
  const days = await timeTaps(page, "main [aria-hidden=false] [aria-haspopup=menu]");
  await page.waitForLoadState("networkidle");
  // The last day's menu closes by itself.
  await page.getByRole("menu").waitFor({ state: "detached" });
  return [
    {
      name: "tap on a day until its occasions are drawn / tick of a check box",
      ratio: median(days) / median(ticks),
      limit: 2,
    },
    {
      name: "work of the calendar's page at rest / 10 % of the time",
      ratio: (await busyShare(page, 5)) / 0.1,
      limit: 1,
    },
  ];
}
