import { expect, test } from "vitest";
import { moveClock, openPage, openPhone, pagersRest, sleep } from "../browser";

async function openSample(name: string) {
  const page = await (await openPhone()).newPage();
  await page.clock.setFixedTime(new Date("2026-05-20T12:00:00+03:30"));
  await page.goto(`/kit.html?sample=${name}`);
  return page;
}

test("a day to come can be chosen from any month, and the title takes it back", async () => {
  const page = await openSample("DatePicker");
  const button = (name: string) => page.getByRole("button", { name, exact: true });
  const open = () => button("انتخاب تاریخ").tap();
  const result = () => page.locator("output").textContent();

  await open();
  expect(await button("30 اردیبهشت").isDisabled()).toBe(true);
  await button("تایید").tap();
  await page.getByText("تاریخی انتخاب نکرده‌اید").waitFor();

  await button("ماه بعدی").tap();
  await pagersRest(page);
  await button("10 خرداد").tap();
  await button("خرداد 1405").tap();
  await button("اردیبهشت 1405").waitFor();
  await button("تایید").tap();
  await expect.poll(() => page.getByRole("dialog").isVisible()).toBe(true);

  await pagersRest(page);
  await button("31 اردیبهشت").tap();
  await button("تایید").tap();
  await expect.poll(result).toBe("1405/02/31");
});

test("a year that is typed may pass through years without the chosen day", async () => {
  const page = await openSample("DateField");
  const day = page.getByRole("combobox", { name: "روز" });
  const year = page.getByRole("textbox", { name: "سال" });
  await year.fill("");
  await year.pressSequentially("01402");
  expect(await year.inputValue()).toBe("1402");
  expect(await day.getAttribute("aria-invalid")).toBe("true");
  await year.press("Backspace");
  await year.pressSequentially("39");
  expect(await year.inputValue()).toBe("1403");
  await expect.poll(() => day.locator("option:checked").textContent()).toBe("30");
  await year.blur();
  for (const next of ["1406", "1407"]) {
    await year.tap();
    await page.keyboard.type(next);
    expect(await year.inputValue()).toBe(next);
  }
});

test("a moment in a later year can be moved back to this one", async () => {
  const page = await openSample("DateTimePicker");
  const button = (name: string) => page.getByRole("button", { name, exact: true });
  const year = page.getByRole("combobox", { name: "سال" });
  await button("تاریخ یادآوری").tap();
  await year.selectOption("1407");
  await button("ذخیره یادآوری").tap();
  await page.locator("output", { hasText: "1407" }).waitFor();
  await button("تاریخ یادآوری").tap();
  await year.selectOption("1405");
});

test("a countdown keeps its pace when the phone's clock is set, and goes on while the phone sleeps", async () => {
  const page = await openPage("/kit.html?sample=Countdown");
  const hour = page.locator("time").nth(1);
  await hour.waitFor();
  await moveClock(page, 10);
  await expect.poll(() => hour.textContent()).toMatch(/^01:(5:0[0-3]|4:\d\d)$/);
  await sleep(page, 10);
  await expect.poll(() => hour.textContent()).toMatch(/^5\d:\d\d$/);
  await page.getByText("پایان").waitFor();
});
