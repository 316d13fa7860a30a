import type { Page } from "playwright-core";
import { test } from "vitest";
import { signIn, startApp } from "./start_app";

async function openQuestions(page: Page): Promise<void> {
  await page.getByText("پرسش و پاسخ", { exact: true }).first().tap();
  await page.getByRole("list", { name: "همه شبهات" }).getByRole("button").first().waitFor();
}

test("a question that was asked stands in the history", async () => {
  const page = await startApp();
  await signIn(page);
  await openQuestions(page);
  await page.getByRole("button", { name: "ایجاد شبهات" }).tap();
  await page.getByRole("combobox").selectOption("سوره‌های قرآن");
  await page.getByLabel("توضیحات").fill("سوره کوثر چند کلمه دارد؟");
  await page.getByRole("button", { name: "ارسال", exact: true }).tap();
  await page.getByRole("dialog").getByRole("button").last().tap();

  await page.getByRole("button", { name: "ایجاد شبهات" }).waitFor();
  await page.goBack();
  await page.getByRole("button", { name: "پروفایل" }).tap();
  await page.getByText("تاریخچه شبهات").tap();
  await page.getByRole("button", { name: "سوره کوثر چند کلمه دارد؟" }).waitFor();
});

test("an answer that a new phone has searched for is found without a network", async () => {
  const page = await startApp();
  const found = page.getByRole("button", { name: "سوره یس چند آیه دارد؟" });
  const search = async () => {
    await openQuestions(page);
    await page.getByRole("button", { name: "جستجوی شبهات" }).tap();
    await page.getByRole("searchbox").fill("سوره یس");
    await page.keyboard.press("Enter");
    await found.waitFor();
  };
  await search();
  await page.evaluate(() => navigator.serviceWorker.ready);
  await page.context().setOffline(true);
  await page.reload();
  await search();
  await found.tap();
  await page.getByText("سوره یس ۸۳ آیه دارد و مکی است.").waitFor();
});

test("a report of a question is written and sent", async () => {
  const page = await startApp();
  await signIn(page);
  await openQuestions(page);
  await page.getByRole("button", { name: "بلندترین آیه قرآن در کدام سوره است؟" }).tap();
  await page.getByRole("button", { name: "بیشتر" }).tap();
  await page.getByText("گزارش تخلف").tap();
  await page.getByLabel("توضیحات").pressSequentially("درست نیست");
  await page.getByRole("button", { name: "ارسال گزارش" }).tap();
  await page.getByText("گزارش تخلف با موفقیت ثبت شد").waitFor();
});
