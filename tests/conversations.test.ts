import type { Page, Route } from "playwright-core";
import { expect, test } from "vitest";
import { isAbove, postIntent } from "./browser";
import { signIn, startApp } from "./start_app";

async function openTicket(page: Page): Promise<void> {
  await page.getByRole("button", { name: "منو" }).tap();
  await page.getByRole("dialog").getByRole("button", { name: "ارتباط با ما" }).tap();
  await page.getByRole("button", { name: "چند فایل برای بررسی" }).tap();
}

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
  await openTicket(page);
  // The cross that drops the recording comes under the finger.
  await page.getByRole("button", { name: "ضبط صدا" }).dblclick({ delay: 120 });
  await page.getByText("0:02").waitFor();
  await page.goBack();
  await expect.poll(() => page.evaluate(countDraftFiles)).toBe(1);

  await page.goto("/");
  await openTicket(page);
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

test("a recording ends when another screen covers it, and waits there for its user", async () => {
  const page = await startApp({ permissions: ["notifications", "microphone"] });
  await signIn(page);
  await openTicket(page);
  await page.getByRole("button", { name: "ضبط صدا" }).tap();
  await page.getByText("0:02").waitFor();
  await postIntent(page, { shortcut_action: "velmor://islamic/zekr_counter" });
  await page.locator("[data-route=counter_screen][data-ready]").waitFor();
  await page.goBack();
  // The cross beside a recording that goes on would cancel it.
  await page.getByRole("button", { name: "حذف", exact: true }).waitFor();
});

test("a file whose sending gets nowhere is taken back, and goes out with the next try", async () => {
  const page = await startApp();
  await signIn(page);
  await openTicket(page);
  await page.getByRole("button", { name: "ضمیمه کردن فایل" }).tap();
  const chooser = page.waitForEvent("filechooser");
  await page.getByRole("menuitem", { name: "فایل‌ها" }).tap();
  await (await chooser).setFiles({ name: "photo.jpg", mimeType: "image/jpeg", buffer: Buffer.from("1") });
  const send = page.getByRole("button", { name: "ارسال", exact: true });
  let answer = (route: Route): unknown => route.fulfill({ status: 204 });
  await page.route("**/userAddMessage/**", (route) => answer(route));
  // An answer of which the browser shows nothing is one, too.
  await send.tap();
  const again = page.getByRole("button", { name: "تلاش مجدد" });
  await again.waitFor();
  answer = () => {};
  await again.tap();
  await page.getByRole("button", { name: "انصراف" }).tap();
  await page.getByRole("button", { name: "حذف" }).waitFor();
  // As a host says it whose service is down.
  answer = (route) => route.fulfill({ status: 502, headers: {} });
  await send.tap();
  // It may have faded by now.
  await page.getByText("گفتگو را ببینید").waitFor({ state: "attached" });
  answer = (route) => route.continue();
  await again.tap();
  await page.getByRole("article").getByText("photo.jpg").waitFor();
});

/** From the list of tickets on, up to the button that sends it. */
async function writeTicket(): Promise<Page> {
  const page = await startApp();
  await signIn(page);
  await page.getByRole("button", { name: "منو" }).tap();
  await page.getByRole("dialog").getByRole("button", { name: "ارتباط با ما" }).tap();
  await page.getByRole("button", { name: "چند فایل برای بررسی" }).waitFor();
  await page.getByRole("button", { name: "ارسال پیام" }).tap();
  await page.getByRole("combobox", { name: "موضوع" }).tap();
  await page.getByRole("option").first().tap();
  await page.getByLabel("عنوان پیام").fill("صدای اذان");
  await page.getByLabel("متن پیام").fill("کم است.");
  return page;
}

test("a new ticket is in the list, even if the network is gone on the way back to it", async () => {
  const page = await writeTicket();
  await page.getByRole("button", { name: "ارسال پیام" }).tap();
  await page.getByRole("button", { name: "متوجه شدم" }).tap();
  await page.getByText("کم است.").waitFor();
  await page.context().setOffline(true);
  await page.goBack();
  await page.getByRole("button", { name: "صدای اذان" }).waitFor();
});

test("a ticket that has arrived without an answer is in the list on the way back to it", async () => {
  const page = await writeTicket();
  await page.route("**/addTicket/**", async (route) => {
    await route.fetch();
    await route.abort();
  });
  await page.getByRole("button", { name: "ارسال پیام" }).tap();
  await page.getByText("پیام‌های خود به پشتیبانی را ببینید").waitFor();
  await page.goBack();
  await page.getByRole("dialog").waitFor({ state: "detached" });
  await page.goBack();
  await page.getByRole("button", { name: "صدای اذان" }).waitFor();
});

test("the emojis leave the newest message in view", async () => {
  const page = await startApp();
  await signIn(page);
  await openTicket(page);
  const field = page.getByRole("textbox", { name: "پیام خود را اینجا" });
  await field.fill("سطر\n".repeat(30));
  await page.getByRole("button", { name: "ارسال", exact: true }).tap();
  const newest = page.getByRole("article").last();
  await newest.getByText("سطر").waitFor();
  await expect.poll(() => isAbove(newest, field)).toBe(true);
  await page.getByRole("button", { name: "شکلک‌ها" }).tap();
  await page.getByPlaceholder("جستجو").waitFor();
  await page.evaluate(() => Promise.all(document.getAnimations().map(({ finished }) => finished)));
  await expect.poll(() => isAbove(newest, field)).toBe(true);
});
