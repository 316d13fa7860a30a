import { expect, test } from "vitest";
import { compose } from "./browser";
import { signIn, startApp } from "./start_app";

const pay = { name: "پرداخت آنلاین" };

async function donate() {
  const page = await startApp({ serviceWorkers: "block" });
  await signIn(page);
  await page.getByRole("button", { name: "منو" }).tap();
  await page.locator("[data-route=sideDrawer]").getByRole("button", { name: "حمایت مالی" }).tap();
  const amount = page.getByLabel("مبلغ");
  await amount.fill("50000");
  return { page, amount };
}

test("two quick taps open one payment of a donation, whose amount stays until the first Back", async () => {
  const { page, amount } = await donate();
  const [payment] = await Promise.all([
    page.context().waitForEvent("page"),
    page.getByRole("button", pay).dblclick({ delay: 120 }),
  ]);
  await payment.getByText("پرداخت شد").waitFor();
  expect(await amount.inputValue()).toBe("50,000");
  expect(page.context().pages()).toHaveLength(2);
  await payment.close();
  // The browser's history follows the screens a moment later.
  await page.waitForTimeout(1000);
  await page.goBack();
  await amount.waitFor({ state: "detached" });
});

test("where another app shows the page and opens no windows, a donation is paid in its place", async () => {
  const { page } = await donate();
  await page.evaluate(() => {
    window.open = () => null;
  });
  await page.getByRole("button", pay).tap();
  await page.getByRole("dialog").getByRole("button", pay).tap();
  await page.getByText("پرداخت شد").waitFor();
  // Whoever thinks better of it is back at his donation.
  await page.goBack();
  await page.getByLabel("مبلغ").waitFor();
});

test("a campaign's amount is what was meant, and not below what its card says", async () => {
  const page = await startApp({ serviceWorkers: "block" });
  await page.goto("/application/charity");
  await page.getByRole("button", { name: "کمپین" }).tap();
  await page.getByRole("button", { name: "پرداخت کمک نقدی" }).tap();
  const amount = page.getByRole("textbox", { name: "مبلغ" });
  for (const [entered, taken] of [
    ["0", ""],
    ["1,000,000 ریال", ""],
    ["100,000.0", ""],
    ["1,000,000 25,000,000", ""],
    ["۱٬۰۰۰٬۰۰۰ تومان", "1,000,000"],
  ] as const) {
    await amount.focus();
    await page.keyboard.insertText(entered);
    expect(await amount.inputValue(), entered).toBe(taken);
  }
  await amount.press("Home");
  await amount.press("Delete");
  await amount.press("2");
  expect(await amount.inputValue()).toBe("2,000,000");
  await amount.selectText();
  await amount.pressSequentially("05000");
  expect(await amount.inputValue()).toBe("5,000");
  await amount.selectText();
  await compose(page, "۲۰۰۰۰");
  await page.getByRole("button", pay).tap();
  await page.getByText("حداقل مبلغ قابل پرداخت 30,000 تومان").waitFor();
  expect(await amount.inputValue()).toBe("20,000");
});
