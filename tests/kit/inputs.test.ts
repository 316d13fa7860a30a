import type { Locator } from "playwright-core";
import { expect, test } from "vitest";
import { openPage } from "../browser";

test("the search field reports the last word of a burst, and nothing after it was cleared", async () => {
  const page = await openPage("/kit.html?sample=SearchField");
  const found = page.locator("output");
  await page.getByRole("searchbox").pressSequentially("دعا ", { delay: 100 });
  await expect.poll(() => found.textContent()).toBe("دعا");
  await page.getByRole("searchbox").pressSequentially("ی عهد");
  await page.getByRole("button", { name: "حذف" }).tap();
  await expect.poll(() => page.getByRole("searchbox").inputValue()).toBe("");
  await page.waitForTimeout(1000);
  expect(await found.textContent()).toBe("");
});

test("a number that is to be changed takes what is typed at once", async () => {
  const page = await openPage("/kit.html?sample=PhoneField");
  const button = (name: string) => page.getByRole("button", { name, exact: true });
  await button("ویرایش").tap();
  await page.locator("input:focus").waitFor();
  await page.keyboard.press("End");
  await page.keyboard.press("Backspace");
  await button("تأیید").tap();
  expect(await page.getByRole("textbox").inputValue()).toBe("912123456");
});

const chosen = (field: Locator) => field.locator("option:checked").textContent();

test("a drop-down field is chosen from by touch and by keyboard, and Escape only closes its list", async () => {
  const page = await openPage("/kit.html?group=dates_and_fonts");
  await page.locator("[data-sample=FontDialog]").getByRole("button").tap();
  const field = page.getByRole("dialog").getByRole("combobox");
  await field.tap();
  await page.getByRole("option", { name: "گندم" }).tap();
  await expect.poll(() => chosen(field)).toBe("گندم");
  await field.press("Space");
  await page.keyboard.press("ArrowDown");
  await page.keyboard.press("Enter");
  await expect.poll(() => chosen(field)).toBe("وزیر");
  await field.press("Space");
  await page.keyboard.press("Escape");
  await page.waitForTimeout(400);
  expect(await field.isVisible()).toBe(true);
  await page.keyboard.press("Escape");
  await expect.poll(() => field.count()).toBe(0);
});

test("a drop-down field low on the screen opens upwards and shows as much of a long choice as fits", async () => {
  const page = await openPage("/kit.html?sample=Select", { viewport: { width: 360, height: 560 } });
  const field = page.getByRole("combobox").last();
  await field.tap();
  const options = field.getByRole("option");
  const option = options.filter({ hasText: "یکان" });
  await option.waitFor();
  const [first, closed] = [await option.boundingBox(), await field.boundingBox()];
  expect(first!.y + first!.height).toBeLessThan(closed!.y);
  await options.last().tap();
  await expect.poll(() => chosen(field)).toContain("جا نمی‌شود");
  expect((await field.boundingBox())!.width).toBe(360);
});

test("another country empties and blocks the fields below it", async () => {
  const page = await openPage("/kit.html?sample=LocationPicker");
  const [country, province, city] = ["کشور", "استان", "شهر"].map((name) =>
    page.getByRole("combobox", { name }),
  );
  await expect.poll(() => chosen(city!)).toBe("مشهد");
  await country!.selectOption("عراق");
  await expect.poll(() => province!.isEnabled()).toBe(true);
  expect(await city!.isDisabled()).toBe(true);
  expect(await chosen(city!)).toBe("");
});

test("a form field takes typed digits of any script as Latin ones, at its cursor, and refuses a line too many", async () => {
  const page = await openPage("/kit.html?sample=TextField");
  const code = page.getByRole("textbox", { name: "کد ملی" });
  await code.fill("۰۹۱۲ 345-٦٧٨٩ 99");
  expect(await code.inputValue()).toBe("0912345678");
  await code.evaluate((field: HTMLInputElement) => field.setSelectionRange(4, 4));
  await page.keyboard.type("0");
  expect(await code.inputValue()).toBe("0912345678");
  await page.keyboard.press("Backspace");
  await page.keyboard.type("۷");
  await page.keyboard.press("Backspace");
  await page.keyboard.type("۵");
  expect(await code.inputValue()).toBe("0915345678");
  const message = page.getByRole("textbox", { name: "پیام" });
  await message.fill("1\n2\n3\n4\n5");
  await message.press("Enter");
  expect(await message.inputValue()).toBe("1\n2\n3\n4\n5");
});

test.each(["fa", "en"])("the size slider moves with the reading direction (%s)", async (language) => {
  const page = await openPage(`/kit.html?sample=SizeSlider&language=${language}`);
  const slider = page.getByRole("slider").first();
  const { x, y, width, height } = (await slider.boundingBox())!;
  const end = language === "fa" ? x + 1 : x + width - 1;
  await page.mouse.click(end, y + height / 2);
  await expect.poll(() => page.locator("output").textContent()).toBe("30.00");
});
