/*
 * Has the page time a long ticket against a short one: a ratio near 1 means that the number of
 * messages hardly slows the opening.
 */
import type { Page } from "playwright-core";
import type { BenchResult } from "./bench_result";
import type {} from "./conversations_page";
import { visitBench } from "./visit_bench";

export default async function benchConversations(page: Page): Promise<BenchResult[]> {
  await visitBench(page, "conversations");
  const ratio = await page.evaluate(() => window.conversationsBench.measureOpening());
  return [{ name: "a conversation of 1,000 messages to its last one / of 20", ratio, limit: 1.3 }];
}
