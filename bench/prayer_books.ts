import type { Page } from "playwright-core";
import type { BenchResult } from "./bench_result";
import type {} from "./prayer_books_page";

/** A book that lies on the phone. */
export default async function benchPrayerBooks(page: Page): Promise<BenchResult[]> {
  await page.goto("/bench/prayer_books.html");
  await page.waitForFunction(() => "prayerBooksBench" in window);
  await page.evaluate(() => window.prayerBooksBench.install());
  const list = await page.evaluate(() => window.prayerBooksBench.measureList());
  const text = await page.evaluate(() => window.prayerBooksBench.measureText());
  return [
    { name: "a book's seasons with their counts / the same rows by one statement", ratio: list, limit: 1.5 },
    { name: "a text of 287 passages opened / as plain paragraphs", ratio: text, limit: 2 },
  ];
}
