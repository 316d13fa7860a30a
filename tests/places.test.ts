import { expect, test } from "vitest";
import { openPhone } from "./browser";

test("the city of the prayer times is searched for, found by the phone's position, also after a journey, and deleted again", async () => {
  const phone = await openPhone({
    permissions: ["notifications", "geolocation"],
    geolocation: { latitude: 35.69, longitude: 51.39 },
    timezoneId: undefined,
  });
  const page = await phone.newPage();
  const session = await phone.newCDPSession(page);
  const setTimeZone = (timezoneId: string) => session.send("Emulation.setTimezoneOverride", { timezoneId });
  await setTimeZone("Asia/Tehran");
  const button = (name: string | RegExp) => page.getByRole("button", { name }).last();
  await page.goto("/");
  await button("انجام شد").tap();
  const openCalendar = () => page.getByRole("button", { name: "تقویم" }).first().tap();
  await openCalendar();
  await button("فعلاً نه").tap();
  await button("خیر").tap();
  await button("بازگشت").tap();

  // Who never chose a city travels, too. Going back while his city is looked for is no answer.
  await phone.setGeolocation({ latitude: 36.26, longitude: 59.62 });
  await openCalendar();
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

  // A journey, first within the time zone.
  await button("بازگشت").tap();
  await phone.setGeolocation({ latitude: 38.08, longitude: 46.29 });
  await openCalendar();
  await page.getByText("شهر فعلی : مشهد").waitFor();
  await button("بله").tap();
  await button("افق تبریز").waitFor();
  await button("بازگشت").tap();
  await setTimeZone("Europe/Berlin");
  await phone.setGeolocation({ latitude: 53.55, longitude: 9.99 });
  await openCalendar();
  await page.getByText("شهر فعلی : تبریز").waitFor();
  await button("بله").tap();
  await button("افق هامبورگ").waitFor();
});
