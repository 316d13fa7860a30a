import type { Locator } from "playwright-core";
import { expect, test } from "vitest";
import { sampleExams } from "../service/samples/exams";
import { doubleTapEnd } from "../src/ui/controls/double_tap";
import { sleep } from "./browser";
import { signIn, startApp } from "./start_app";

test("an exam survives double taps and a lost connection, opens the next lesson, and ends with its time", async () => {
  const page = await startApp();
  await signIn(page);
  await page.goto("/application/course/1");
  await page.getByRole("button", { name: "ثبت‌نام دوره آفلاین" }).tap();
  await page.getByRole("button", { name: "ثبت‌نام", exact: true }).tap();
  await page.getByRole("button", { name: "تقویم‌ها" }).tap();
  const exams = page.getByRole("button", { name: "آزمون پایان جلسه" });
  await exams.first().tap();
  await page.getByRole("button", { name: "شروع آزمون" }).tap();

  /** The right answer to a question, once the page has turned to that. */
  const findAnswer = async (number: number, exam = 100) => {
    await page.getByRole("heading", { name: `سوال ${number} از 4` }).waitFor();
    const { choices, right } = sampleExams.find(({ id }) => id === exam)!.questions[number - 1]!;
    return page.getByRole("button", { name: choices[right] });
  };
  await (await findAnswer(1)).dblclick();

  const answerOffline = async (answer: Locator) => {
    await page.context().setOffline(true);
    await answer.tap();
    await answer.getByLabel("تلاش مجدد").waitFor();
    await page.context().setOffline(false);
  };
  const second = await findAnswer(2);
  await answerOffline(second);
  // Sooner, it would be the second half of a double tap.
  await doubleTapEnd();
  await second.tap();

  await (await findAnswer(3)).tap();
  const last = await findAnswer(4);
  await Promise.all([page.waitForRequest(/addExamAnswer/), last.tap()]);
  // Whoever is quick ends the exam before the last answer has arrived.
  await page.goBack();
  await page.getByRole("button", { name: "بله" }).tap();
  await page.getByText("در آزمون قبول شده‌اید").waitFor();
  expect(await page.getByRole("definition").allTextContents()).toEqual(["4", "4", "0", "12", "20"]);
  await page.getByRole("button", { name: "متوجه شدم" }).tap();

  await exams.nth(1).tap();
  await page.getByRole("button", { name: "شروع آزمون" }).tap();
  await answerOffline(await findAnswer(1, 101));
  await page.getByRole("button", { name: "سوالات" }).tap();
  await page.getByRole("button", { name: "پایان آزمون" }).tap();
  await page.getByRole("button", { name: "بله" }).waitFor();
  // The end of the time sends what got lost, and leaves nothing but its notice.
  await Promise.all([page.waitForRequest(/addExamAnswer/), sleep(page, 15)]);
  await page.getByRole("button", { name: "خروج از آزمون" }).tap();
  await exams.first().waitFor();
});
