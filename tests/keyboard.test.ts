import type { Locator, Page } from "playwright-core";
import { expect, test } from "vitest";
import { openPage } from "./browser";

const button = (page: Page, name: string | RegExp) => page.getByRole("button", { name }).first();
const isFocused = (target: Locator) => target.evaluate((element) => element === document.activeElement);

/** Goes on from where the focus is, as somebody without a finger on the screen has to. */
async function tabTo(target: Locator): Promise<void> {
  await target.waitFor();
  const { keyboard } = target.page();
  for (let steps = 0; !(await isFocused(target)); steps += 1) {
    if (steps === 80) throw new Error(`The keyboard doesn't get to ${target}`);
    await keyboard.press("Tab");
  }
}

async function choose(target: Locator): Promise<void> {
  await tabTo(target);
  await target.page().keyboard.press("Enter");
}

/** The app after its first start, on a phone with a keyboard. */
async function start(): Promise<Page> {
  const page = await openPage("/", {
    permissions: ["notifications"],
    serviceWorkers: "block",
    hasTouch: false,
  });
  await choose(button(page, "انجام شد"));
  return page;
}

test("the keyboard alone signs in, and a refused code leads back to its field", async () => {
  const page = await start();
  await choose(button(page, "پروفایل"));
  await choose(button(page, "ورود به حساب"));
  await tabTo(page.getByLabel("ایمیل / شماره همراه"));
  await page.keyboard.type("09123456789");
  await tabTo(page.getByRole("checkbox"));
  await page.keyboard.press("Space");
  await choose(button(page, "ورود به برنامه"));
  const code = page.getByLabel("کد تایید 5 رقمی");
  await expect.poll(() => isFocused(code)).toBe(true);
  await page.keyboard.type("54321");
  await page.getByRole("alertdialog", { name: "کد تایید وارد شده اشتباه است." }).waitFor();
  await page.keyboard.press("Escape");
  await expect.poll(() => isFocused(code)).toBe(true);
  await code.press("ControlOrMeta+A");
  await page.keyboard.type("12345");
  await page.getByRole("heading", { name: "مریم حسینی" }).waitFor();
});

test("the keyboard alone opens a sura, scrolls it, and comes back from its menu and its dialogs", async () => {
  const page = await start();
  await choose(button(page, "قرآن کریم"));
  await choose(button(page, /متن کامل/));
  await choose(button(page, "سوره فاتحه"));
  const verse = button(page, "آیه 1");
  await tabTo(verse);
  await page.keyboard.press("Space");
  await page.getByRole("button", { name: "آیه 1", exact: true, pressed: true }).waitFor();

  const menu = button(page, "بیشتر");
  await choose(menu);
  await expect.poll(() => isFocused(page.getByRole("menuitem").first())).toBe(true);
  await page.keyboard.press("Escape");
  await expect.poll(() => isFocused(menu)).toBe(true);

  const fonts = button(page, "فونت");
  await choose(fonts);
  const dialog = page.getByRole("dialog", { name: "تنظیمات فونت" });
  await tabTo(dialog.getByRole("slider").first());
  await page.keyboard.press("Escape");
  await expect.poll(() => isFocused(fonts)).toBe(true);

  const text = page.locator("[tabindex='0']").filter({ has: verse });
  await tabTo(text);
  await page.keyboard.press("PageDown");
  await expect.poll(() => text.evaluate(({ scrollTop }) => scrollTop)).toBeGreaterThan(0);
});
