import { test } from "vitest";
import { pagersRest } from "./browser";
import { startApp } from "./start_app";

test("a book is found by its category, and its file can be downloaded", async () => {
  const page = await startApp();
  await page.getByText("کتابخانه", { exact: true }).first().tap();
  await page.getByRole("tab", { name: "همه دسته‌بندی‌ها" }).tap();
  await pagersRest(page);
  await page.getByRole("button", { name: /^دانستنی‌ها/ }).tap();
  await page.getByRole("button", { name: "دانستنی‌های هنر و حساب" }).first().tap();
  await page.getByRole("heading", { name: "دانستنی‌های هنر و حساب" }).waitFor();
  await page.getByRole("button", { name: "دانلود کتاب" }).tap();
  await page.getByRole("dialog").getByRole("button", { name: "دانستنی‌های هنر و حساب" }).tap();
  await page.getByRole("button", { name: "شروع دانلود" }).tap();
  await page.getByRole("button", { name: "باز کردن" }).waitFor();
});
