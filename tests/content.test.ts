import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { openPage } from "./browser";
import { signIn, startApp } from "./start_app";

const goBack = (page: Page) => page.evaluate(() => history.back());

test("a content is read, liked and talked about", async () => {
  const page = await startApp();
  await signIn(page);
  await page.getByRole("button", { name: "ذره‌بین" }).tap();
  const first = page.getByRole("list", { name: "عناوین" }).getByRole("button").first();
  await first.tap();
  const liked = page.getByRole("button", { name: "لایک", pressed: true });
  await page.getByRole("button", { name: "لایک" }).tap();
  await liked.waitFor();
  await goBack(page);
  await first.tap();
  await liked.waitFor();

  await goBack(page);
  await page.context().setOffline(true);
  await first.tap();
  const retry = page.getByRole("button", { name: "تلاش مجدد" });
  await retry.waitFor();
  await page.context().setOffline(false);
  await retry.tap();
  await liked.waitFor();

  await page.getByRole("button", { name: "نظرات" }).tap();
  const comments = page.getByRole("list", { name: "نظرات کاربران" });
  const field = page.getByRole("textbox");
  const send = page.getByRole("button", { name: "ارسال" });
  await field.fill(`نظر تازه${"\nسطر".repeat(40)}`);
  await send.tap();
  const own = comments.getByRole("listitem").filter({ hasText: "نظر تازه" });
  await own.waitFor();
  const heading = page.getByRole("heading", { name: "نظرات کاربران" });
  const findTop = async () => (await heading.boundingBox())?.y;
  const top = await findTop();
  await own.getByRole("button", { name: "پاسخ دادن" }).tap();
  await field.fill("پاسخ تازه");
  await send.tap();
  await own.getByText("پاسخ تازه").waitFor();
  await expect.poll(findTop).toBe(top);
  await own.getByRole("button", { name: "حذف نظر" }).tap();
  await page.getByRole("button", { name: "بله حذف کن" }).tap();
  await own.waitFor({ state: "detached" });

  await goBack(page);
  await liked.waitFor();
});

test("the emojis take the place of the keyboard, and nothing above them moves", async () => {
  const page = await openPage("/kit.html?sample=Composer");
  const field = page.getByRole("textbox").first();
  const emojis = page.getByRole("button", { name: "شکلک‌ها" });
  await field.fill("سلام ");
  const heightIsKept = page.evaluate(
    () =>
      new Promise<void>((resolve) => {
        new BroadcastChannel("settings").onmessage = ({ data }) => data === "keyboardSize" && resolve();
      }),
  );
  // The keyboard of a phone makes the window lower.
  await page.setViewportSize({ width: 360, height: 500 });
  await heightIsKept;
  await emojis.tap();
  await page.setViewportSize({ width: 360, height: 800 });
  const panel = page.locator("emoji-picker");
  await expect.poll(async () => (await panel.boundingBox())?.height).toBe(300);

  await panel.getByRole("combobox").fill("red heart");
  await panel.getByRole("option", { name: "red heart" }).first().tap();
  await expect.poll(() => field.inputValue()).toBe("سلام ❤️");

  await goBack(page);
  await expect.poll(() => emojis.getAttribute("aria-expanded")).toBe("false");
});
