/*
 * Opens the notes page once and asks it for two ratios in turn, for opening the list and then for
 * counting reminders. The timing happens in the browser; here each number only gets its name and
 * limit.
 */
import type { Page } from "playwright-core";
import type { BenchResult } from "./bench_result";
import type {} from "./notes_page";
import { visitBench } from "./visit_bench";

/** Notes and reminders, after years of use. */
export default async function benchNotes(page: Page): Promise<BenchResult[]> {
  await visitBench(page, "notes");
  const list = await page.evaluate(() => window.notesBench.measureNotes());
  const counts = await page.evaluate(() => window.notesBench.measureCounts());
  return [
    { name: "the list of 2,000 notes / of 10", ratio: list, limit: 1.5 },
    { name: "the counts of 1,000 reminders / all their rows by one statement", ratio: counts, limit: 2 },
  ];
}
