import { expect, test } from "vitest";
import { openPhone } from "./browser";

test("the city of the prayer times is searched for, found by the phone's position, and deleted again", async () => {
  const phone = await openPhone({
    permissions: ["notifications", "geolocation"],
    geolocation: { latitude: 36.26, longitude: 59.62 },
  });
  const page = await phone.newPage();
  const button = (name: string | RegExp) => page.getByRole("button", { name }).last();
  await page.goto("/");
  await button("انجام شد").tap();
  const openCalendar = () => page.getByRole("button", { name: "تقویم" }).first().tap();
  await openCalendar();
  await button("فعلاً نه").tap();
  // Going back while his city is looked for is no answer.
  const search = /getCityByCordinate/;
  await page.route(search, () => {});
  await Promise.all([page.waitForRequest(search), button("بله").tap()]);
  await page.goBack();
  await page.unroute(search);
  await button("بازگشت").tap();
  await openCalendar();
  await page.getByText("شهر فعلی : تهران").waitFor();
  await button("خیر").tap();

  await button("افق تهران").tap();
  await page.getByRole("searchbox").fill("كربلا");
  await button("شهر کربلا").tap();
  await button("افزودن شهر").tap();
  await button("جستجو").tap();
  await page.getByText("کشور ایران، استان خراسان رضوی، شهر مشهد").waitFor();
  await button("افزودن").tap();

  const cities = page.getByRole("switch");
  await expect.poll(() => cities.allTextContents()).toEqual(["مشهد", "کربلا", "تهران"]);
  await button("حذف").tap();
  await cities.getByText("کربلا").tap();
  // A search ends the choice, which it would hide.
  await page.getByRole("searchbox").fill("بندر عباس");
  await button("شهر بندرعباس").waitFor();
  await expect.poll(() => page.getByRole("button", { name: "انتخاب همه" }).count()).toBe(0);
  await page.getByRole("searchbox").fill("");
  await button("حذف").tap();
  await cities.getByText("کربلا").tap();
  await button("حذف").tap();
  await expect.poll(() => cities.allTextContents()).toEqual(["مشهد", "تهران"]);
  await button("بازگشت").tap();
  await button("افق مشهد").waitFor();
  await button("بازگشت").tap();
  await openCalendar();
  await button("افق مشهد").waitFor();
  await page.waitForTimeout(500);
  expect(await page.getByRole("dialog").count()).toBe(0);
});
