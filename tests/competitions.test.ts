import { test } from "vitest";
import { signIn, startApp } from "./start_app";

test("a competition turns to the next question after each answer and ends in a report", async () => {
  const page = await startApp();
  await signIn(page);
  await page.goto("/application/competitions");
  await page.getByRole("button", { name: "ادامه مسابقه" }).tap();
  await page.getByRole("heading", { name: "سوال 1 از 6" }).waitFor();

  await page.getByRole("button", { name: "سوالات" }).tap();
  await page.getByRole("button", { name: "سوال 5 از 6" }).tap();
  await page.getByRole("heading", { name: "سوال 5 از 6" }).waitFor();
  // The second tap of a double tap must not take the answer back.
  await page.getByRole("button", { name: /^2\. / }).dblclick();
  await page.getByRole("heading", { name: "سوال 6 از 6" }).waitFor();
  await page.getByRole("button", { name: "سوال قبل" }).tap();
  await page.getByRole("button", { name: /^2\. /, pressed: true }).waitFor();
  await page.getByRole("button", { name: "سوال بعد" }).tap();

  await page.getByRole("button", { name: "پایان", exact: true }).tap();
  await page.getByRole("button", { name: "بله" }).tap();
  await page.getByRole("button", { name: "سوره‌ها چند آیه دارند؟" }).tap();
  await page.getByText("مشاهده پاسخنامه").tap();
  await page.getByRole("heading", { name: "سوال 1 از 6" }).waitFor();
});
