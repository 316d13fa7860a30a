import { expect, test } from "vitest";
import { signIn, startApp } from "./start_app";

test("a recording waits for the user's return, and the next message can be written while it is sent", async () => {
  const page = await startApp({ permissions: ["notifications", "microphone"] });
  await signIn(page);
  await page.getByRole("button", { name: "منو" }).tap();
  await page.getByRole("dialog").getByRole("button", { name: "ارتباط با ما" }).tap();
  const ticket = page.getByRole("button", { name: "چند فایل برای بررسی" });
  await ticket.tap();
  await page.getByRole("button", { name: "ضبط صدا" }).tap();
  await page.getByText("0:02").waitFor();
  await page.goBack();
  await page.getByRole("button", { name: "بله" }).tap();

  await ticket.tap();
  const answers = [() => {}];
  await page.route("**/userAddMessage/**", (route) => answers.push(() => void route.continue()));
  await page.getByRole("button", { name: "ارسال", exact: true }).tap();
  const field = page.getByRole("textbox", { name: "پیام خود را اینجا" });
  await field.fill("صدا را بشنوید");
  await expect.poll(() => answers.length).toBe(2);
  answers[1]!();
  await page
    .getByRole("article")
    .filter({ hasText: "لحظاتی پیش" })
    .getByText(/\.mp3$/)
    .waitFor();
  expect(await field.inputValue()).toBe("صدا را بشنوید");
});
