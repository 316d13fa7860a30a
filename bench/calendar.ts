import type { Page } from "playwright-core";
import type { BenchResult } from "./bench_result";
import { median } from "./median";
import { timeCheckBox, timeTaps } from "./time_taps";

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
  const tick = await timeCheckBox(page);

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
      ratio: median(days) / tick,
      limit: 2,
    },
    {
      name: "work of the calendar's page at rest / 10 % of the time",
      ratio: (await busyShare(page, 5)) / 0.1,
      limit: 1,
    },
  ];
}
