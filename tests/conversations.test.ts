import { expect, test } from "vitest";
import { signIn, startApp } from "./start_app";

/** How many files the drafts have on the phone. */
async function countDraftFiles(): Promise<number> {
  let count = 0;
  const folder = await navigator.storage.getDirectory();
  const drafts = await folder.getDirectoryHandle("drafts", { create: true });
  for await (const name of drafts.keys()) if (!name.endsWith(".unfinished")) count += 1;
  return count;
}

test("a recording waits for the user's return, also after a new start, and the next message can be written while it is sent", async () => {
  const page = await startApp({ permissions: ["notifications", "microphone"] });
  await signIn(page);
  const ticket = page.getByRole("button", { name: "چند فایل برای بررسی" });
  const openTicket = async () => {
    await page.getByRole("button", { name: "منو" }).tap();
    await page.getByRole("dialog").getByRole("button", { name: "ارتباط با ما" }).tap();
    await ticket.tap();
  };
  await openTicket();
  await page.getByRole("button", { name: "ضبط صدا" }).tap();
  await page.getByText("0:02").waitFor();
  await page.goBack();
  await page.getByRole("button", { name: "بله" }).tap();
  await expect.poll(() => page.evaluate(countDraftFiles)).toBe(1);

  await page.goto("/");
  await openTicket();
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
  await expect.poll(() => page.evaluate(countDraftFiles)).toBe(0);
});
