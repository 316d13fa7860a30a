/*
 * Opens the questions page and takes two ratios from it, the exam first and then the answer, both
 * in the same visit. Each has the limit 1.2, a fifth more than what it is measured against.
 */
import type { Page } from "playwright-core";
import type { BenchResult } from "./bench_result";
import type {} from "./questions_page";
import { visitBench } from "./visit_bench";

/** Exams and competitions. */
export default async function benchQuestions(page: Page): Promise<BenchResult[]> {
  await visitBench(page, "questions");
  const exam = await page.evaluate(() => window.questionsBench.measureExam());
  const answer = await page.evaluate(() => window.questionsBench.measureAnswer());
  return [
    { name: "an exam of 100 questions to its first one / of 5", ratio: exam, limit: 1.2 },
    {
      name: "a tap on a choice to the next question / the bare request and the slide",
      ratio: answer,
      limit: 1.2,
    },
  ];
}
