import type { Page } from "playwright-core";

/** Lets each of the service's answers take so many milliseconds, as over a mobile network. */
export const delayAnswers = (page: Page, delay: number) =>
  page.evaluate((body) => fetch("/stand-in/behaviour", { method: "POST", body }), JSON.stringify({ delay }));

/** Taps a row several times and gives the milliseconds until the text of its page stood there. */
export const timeOpenings = (page: Page, selectors: { row: string; text: string }): Promise<number[]> =>
  page.evaluate(async ({ row, text }) => {
    const times: number[] = [];
    for (let run = 0; run < 8; run += 1) {
      const start = performance.now();
      document.querySelector<HTMLElement>(row)!.click();
      while (!document.querySelector(text)) await new Promise(requestAnimationFrame);
      times.push(performance.now() - start);
      history.back();
      while (document.querySelector(text)) await new Promise(requestAnimationFrame);
    }
    // The first one also loads code.
    return times.slice(1);
  }, selectors);
