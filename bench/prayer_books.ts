/*
 * Installs a book, takes the two ratios that the page works out itself, then times a long text in
 * the app's reader and as plain paragraphs. The book is installed once, before all that reads it,
 * and has to outlast the page loads that follow.
 */
import type { Page } from "playwright-core";
import type { BenchResult } from "./bench_result";
import { median } from "./median";
import type {} from "./prayer_books_page";
import { visitBench } from "./visit_bench";

/** A book that lies on the phone. */
export default async function benchPrayerBooks(page: Page): Promise<BenchResult[]> {
  const open = async () => {
    await visitBench(page, "prayer_books");
  };
  await open();
  await page.evaluate(() => window.prayerBooksBench.install());
  const list = await page.evaluate(() => window.prayerBooksBench.measureList());
  const installing = await page.evaluate(() => window.prayerBooksBench.measureInstalling());

  const times = { reader: [] as number[], plain: [] as number[] };
  for (let round = 0; round < 9; round += 1) {
    for (const how of ["reader", "plain"] as const) {
      // Loads the page anew before each of the 18 samples, since `measureText` gives a fair time
      // only once a page; the two ways alternate within a round.
      await open();
      times[how].push(await page.evaluate((how) => window.prayerBooksBench.measureText(how), how));
    }
  }
  return [
    { name: "a package of 20 MB installed / written once", ratio: installing, limit: 3 },
    { name: "a book's seasons with their counts / the same rows by one statement", ratio: list, limit: 2 },
    {
      name: "a text of 287 passages opened / as plain paragraphs",
      ratio: median(times.reader) / median(times.plain),
      limit: 2,
    },
  ];
}
