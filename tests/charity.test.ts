import { expect, test } from "vitest";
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

test("whoever comes back from paying a donation finds no amount that the next tap would pay again", async () => {
  const { page, amount } = await donate();
  const [payment] = await Promise.all([
    page.context().waitForEvent("page"),
    page.getByRole("button", pay).dblclick({ delay: 120 }),
  ]);
  await payment.getByText("پرداخت شد").waitFor();
  await expect.poll(() => amount.inputValue()).toBe("");
  expect(await page.getByText("حداقل مبلغ").count()).toBe(0);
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
