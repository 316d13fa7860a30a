/*
 * Drives the app's index of the Quran as a user would and sets three waits against simpler ones: a
 * regrouped index against a plain list, a star against a check box, the search for a frequent word
 * against that for a rare one. The times for the check box and the plain list are taken first,
 * before the app is opened at `/`. The steps after that follow the app's screens in order, as each
 * starts where the one before ended.
 */
import type { Page } from "playwright-core";
import type { BenchResult } from "./bench_result";
import { median } from "./median";
import { timeCheckBox, timeTaps } from "./time_taps";
import { visitBench } from "./visit_bench";

const runs = 21;

/** Milliseconds from another choice of what the index is divided by to the drawn list. */
const timeGrouping = (page: Page, choice: { value: string; firstRow: string }): Promise<number> =>
  page.evaluate(async ({ value, firstRow }) => {
    const select = document.querySelector("select")!;
    select.value = value;
    const start = performance.now();
    // Setting `value` by script fires no event, so the change is sent by hand; it bubbles to reach
    // handlers further up.
    select.dispatchEvent(new Event("change", { bubbles: true }));
    while (!document.querySelector("[aria-label='فهرست متن قرآن'] li")?.textContent?.includes(firstRow)) {
      await new Promise(requestAnimationFrame);
    }
    // The timer is set within a frame's callback and so runs after it, which lets the clock take
    // in the drawing of the list.
    await new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
    return performance.now() - start;
  }, choice);

/** Milliseconds from the tap on the search button to the first card, which differs from the one before. */
async function timeSearch(page: Page, words: string): Promise<number> {
  await page.getByRole("searchbox").fill(words);
  return page.evaluate(async () => {
    const firstCard = "[aria-label='نتایج جستجو'] section";
    const earlier = document.querySelector(firstCard)?.textContent;
    let text = earlier;
    const start = performance.now();
    document.querySelector<HTMLElement>("search button")!.click();
    // Goes on while there is no card or still the old one. A search with the same first card as
    // the last would never end, so callers have to alternate words whose first cards differ.
    while (!text || text === earlier) {
      await new Promise(requestAnimationFrame);
      text = document.querySelector(firstCard)?.textContent;
    }
    return performance.now() - start;
  });
}

/** The index of the Quran, its stars and its search. */
export default async function benchQuranLists(page: Page): Promise<BenchResult[]> {
  const tick = await timeCheckBox(page);
  await visitBench(page, "list");
  const lists: number[] = [];
  for (let run = 0; run < runs; run += 1) {
    // Has to come before `goto("/")`, which leaves the page that holds `listBench`.
    lists.push(await page.evaluate(() => window.listBench.measureFirstPicture(120)));
  }

  await page.context().grantPermissions(["notifications"]);
  await page.goto("/");
  await page.getByRole("button", { name: "انجام شد" }).click();
  await page.getByRole("button", { name: "قرآن کریم" }).first().click();
  await page.getByRole("button", { name: /متن کامل/ }).click();
  await page.getByRole("list", { name: "فهرست متن قرآن" }).waitFor();
  const groupings: number[] = [];
  for (let run = 0; run < runs; run += 1) {
    groupings.push(await timeGrouping(page, { value: "2", firstRow: "حزب یک" }));
    // Back to the first grouping, with its time dropped, so that the next round has a change to
    // measure.
    await timeGrouping(page, { value: "0", firstRow: "سوره فاتحه" });
  }
  const stars = await timeTaps(page, "[aria-label='فهرست متن قرآن'] button[aria-pressed]");

  await page.getByRole("button", { name: "جستجو" }).first().click();
  const [rare, frequent]: number[][] = [[], []];
  for (let run = 0; run < runs; run += 1) {
    rare!.push(await timeSearch(page, "والقمر"));
    frequent!.push(await timeSearch(page, "الله"));
  }
  return [
    {
      name: "the Quran's index by hezb, from the choice to the drawn list / a list of as many ready rows",
      ratio: median(groupings) / median(lists),
      limit: 2,
    },
    {
      name: "tap on a star until it is filled / tick of a check box",
      ratio: median(stars) / tick,
      limit: 1.5,
    },
    {
      name: "search that finds 1,700 verses, to the first card / one that finds 20, in as many cards as are in view",
      ratio: median(frequent!) / median(rare!),
      limit: 1.5,
    },
  ];
}
