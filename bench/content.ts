import type { Page } from "playwright-core";
import type { BenchResult } from "./bench_result";
import type {} from "./text_page";

const median = (values: number[]): number => values.sort((a, b) => a - b)[values.length >> 1]!;

/** The service's answers take as long as over a mobile network. */
const setDelay = (page: Page, delay: number) =>
  page.evaluate((body) => fetch("/stand-in/behaviour", { method: "POST", body }), JSON.stringify({ delay }));

/** Opens the first content of the list several times and gives the milliseconds until its text stood there. */
const timeOpenings = (page: Page): Promise<number[]> =>
  page.evaluate(async () => {
    const times: number[] = [];
    for (let run = 0; run < 8; run += 1) {
      const start = performance.now();
      document.querySelector<HTMLElement>('ul[aria-label="عناوین"] button')!.click();
      while (!document.querySelector("article")) await new Promise(requestAnimationFrame);
      times.push(performance.now() - start);
      history.back();
      while (document.querySelector("article")) await new Promise(requestAnimationFrame);
    }
    // The first one also loads code.
    return times.slice(1);
  });

const timeRequests = (page: Page): Promise<number[]> =>
  page.evaluate(async () => {
    const times: number[] = [];
    for (let run = 0; run < 7; run += 1) {
      const start = performance.now();
      await (await fetch("/v1/content/contentApi/getContent/?id=5000")).json();
      times.push(performance.now() - start);
    }
    return times;
  });

export default async function benchContent(page: Page): Promise<BenchResult[]> {
  await page.goto("/bench/text.html");
  await page.waitForFunction(() => "measureText" in window);
  const text = await page.evaluate(() => window.measureText());

  await page.context().grantPermissions(["notifications"]);
  await page.goto("/");
  await page.getByRole("button", { name: "انجام شد" }).click();
  await page.getByRole("button", { name: "ذره بین" }).click();
  await page.locator('ul[aria-label="عناوین"] button').first().waitFor();
  await setDelay(page, 300);
  const openings = await timeOpenings(page);
  const requests = await timeRequests(page);
  await setDelay(page, 0);
  return [
    { name: "a text of 150 kB cleaned and drawn / as plain HTML", ratio: text, limit: 1.3 },
    {
      name: "a tap on a content until it is drawn / its bare request",
      ratio: median(openings) / median(requests),
      limit: 1.3,
    },
  ];
}
