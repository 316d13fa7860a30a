import type { Page } from "playwright-core";
import { median } from "./median";

/** Taps what a selector finds, one after the other and again from the start, and gives the milliseconds until each change was drawn. */
export const timeTaps = (page: Page, selector: string): Promise<number[]> =>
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

/** What the taps are measured against. */
export async function timeCheckBox(page: Page): Promise<number> {
  await page.goto("/kit.html?sample=CheckBox");
  await page.getByRole("checkbox").first().waitFor();
  return median(await timeTaps(page, "input[type=checkbox]:enabled"));
}
