import { expect, test } from "vitest";
import { openPhone } from "./browser";

test("the city of the prayer times is searched for, found by the phone's position, also after a journey, and deleted again", async () => {
  const phone = await openPhone({
    permissions: ["notifications", "geolocation"],
    geolocation: { latitude: 36.26, longitude: 59.62 },
    timezoneId: undefined,
  });
  const page = await phone.newPage();
  const session = await phone.newCDPSession(page);
  const setTimeZone = (timezoneId: string) => session.send("Emulation.setTimezoneOverride", { timezoneId });
  await setTimeZone("Asia/Tehran");
  const button = (name: string | RegExp) => page.getByRole("button", { name }).last();
  await page.goto("/");
  await button("انجام شد").tap();
  await page.getByRole("button", { name: "تقویم" }).first().tap();
  await button("فعلاً نه").tap();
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

  // A journey.
  await button("بازگشت").tap();
  await setTimeZone("Europe/Berlin");
  await phone.setGeolocation({ latitude: 53.55, longitude: 9.99 });
  await page.getByRole("button", { name: "تقویم" }).first().tap();
  await page.getByText("شهر فعلی : مشهد").waitFor();
  await button("بله").tap();
  await button("افق هامبورگ").waitFor();
});
