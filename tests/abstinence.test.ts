import { expect, test } from "vitest";
import { isInSight, pagersRest } from "./browser";
import { signIn, startApp } from "./start_app";

test("forty days that the user makes for himself begin on the day that he taps", async () => {
  const page = await startApp();
  await signIn(page);
  await page.getByText("چلهٔ ترک گناه").first().tap();
  await page.getByRole("button", { name: "ایجاد چله" }).tap();

  await page.getByRole("button", { name: "عنوان گناه" }).tap();
  // However little room the list of them has, one may name another.
  await page.setViewportSize({ width: 640, height: 360 });
  await expect.poll(() => isInSight(page.getByLabel("یا عنوان گناه خود را تایپ کنید"))).toBe(true);
  await page.setViewportSize({ width: 360, height: 800 });
  await page.getByRole("checkbox", { name: "ترک دروغ" }).tap();
  await page.getByRole("button", { name: "تایید", exact: true }).tap();

  await page.getByRole("button", { name: "تاریخ شروع" }).tap();
  const dialog = page.getByRole("dialog");
  await dialog.getByRole("button", { name: "تایید و ذخیره" }).tap();
  await page.getByRole("button", { name: "ایجاد چله", exact: true }).tap();
  await page.getByText("تاریخ شروع را وارد کنید").waitFor();
  await page.getByRole("button", { name: "تاریخ شروع" }).tap();
  await dialog.getByRole("button", { name: "ماه بعدی" }).tap();
  await pagersRest(page);
  await dialog.getByRole("button", { name: /^12 / }).tap();
  const day = await dialog.getByRole("button", { name: /^12 /, pressed: true }).getAttribute("aria-label");
  await dialog.getByRole("button", { name: "تایید و ذخیره" }).tap();

  await page.getByRole("button", { name: "ایجاد چله", exact: true }).tap();
  await page.getByRole("button", { name: "متوجه شدم" }).tap();
  await page.getByText(`شروع از ${day}`).waitFor();
});

test("a score that is sent after midnight doesn't count for the new day", async () => {
  const page = await startApp();
  await signIn(page);
  await page.getByText("چلهٔ ترک گناه").first().tap();
  await page.getByRole("button", { name: "چله عمومی" }).tap();
  await page.getByRole("button", { name: "ترک غیبت" }).tap();
  await page.getByRole("button", { name: "عضویت در چله", exact: true }).tap();
  const [giveScore, submit] = ["امتیاز بده", "ثبت امتیاز"].map((name) => page.getByRole("button", { name }));
  await giveScore!.tap();
  await submit!.waitFor();
  await page.clock.setFixedTime(Date.now() + 86_400_000);
  await submit!.tap();
  await page.getByText("گذشته است و امتیاز آن دیگر ثبت نمی‌شود").waitFor();
  await giveScore!.tap();
  await submit!.tap();
  await page.getByText("امتیاز ثبت شد").waitFor();
});
