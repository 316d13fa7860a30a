import type { Route } from "playwright-core";
import { expect, test } from "vitest";
import { bringReminder, pagersRest, remindDuring, sleep } from "./browser";
import { signIn, startApp } from "./start_app";

test("a course is found in the catalogue, registered for, and studied", async () => {
  const page = await startApp({ serviceWorkers: "block" });
  await signIn(page);
  await page.getByText("دوره‌ها", { exact: true }).first().tap();
  await page.getByRole("tab", { name: "دوره غیرحضوری" }).tap();
  await pagersRest(page);
  await page.getByRole("button", { name: "تقویم‌ها" }).tap();
  await page.getByRole("button", { name: "ثبت‌نام دوره آفلاین" }).tap();
  await remindDuring(page, /addCourseFactor/, () =>
    page.getByRole("button", { name: "ثبت‌نام", exact: true }).tap(),
  );

  // It costs nothing, so the user takes part at once.
  await page.getByText("0/4 جلسه").waitFor();
  await page.getByRole("button", { name: "تقویم‌ها" }).tap();
  await page.getByRole("button", { name: "فهرست مطالب" }).first().tap();
  await page.getByRole("button", { name: "سال قمری" }).tap();
  await page.getByText("دوازده ماه قمری").waitFor();
  await page.goBack();

  await page.getByRole("button", { name: "چرا ماه قمری گاهی ۲۹ روز است؟" }).tap();
  await page.getByRole("heading", { name: "آغاز ماه" }).waitFor();
  await page.getByRole("button", { name: "دانلودها" }).tap();
  await page.getByRole("dialog").getByRole("button", { name: "چرا ماه قمری گاهی ۲۹ روز است؟" }).waitFor();
});

test("a course that was paid in another window is open in this one too, and leads into its online class", async () => {
  const page = await startApp();
  await signIn(page);
  await page.goto("/application/course/2");
  await page.getByRole("button", { name: "ثبت‌نام دوره آنلاین" }).tap();
  const [payment] = await Promise.all([
    page.context().waitForEvent("page"),
    page.getByRole("button", { name: "ثبت‌نام", exact: true }).tap(),
  ]);
  await payment.getByText("پرداخت شد").tap();
  await payment.getByRole("button", { name: "مشاهده دوره" }).waitFor();

  const closeReminder = await bringReminder(page);
  await sleep(page, 1);
  await closeReminder();
  await page.getByRole("heading", { name: "راهنمای دوره" }).waitFor();

  await page.getByRole("button", { name: "سوره‌ها در یک نگاه" }).tap();
  const [onlineClass] = await Promise.all([
    page.context().waitForEvent("page"),
    page.getByRole("button", { name: "3. جزء ۱۳ تا ۱۸" }).tap(),
  ]);
  await onlineClass.getByText("اینجا کلاس آنلاین").waitFor();
});

test("a course in person is registered for in one of its many cities, once the identity is known, and paid once", async () => {
  const page = await startApp({ serviceWorkers: "block", viewport: { width: 360, height: 510 } });
  await signIn(page);
  await page.goto("/application/course/3");
  await page.getByRole("button", { name: "ثبت‌نام دوره حضوری" }).tap();
  await page.getByRole("combobox", { name: "انتخاب شهر" }).selectOption("کرمان");
  const goOn = page.getByRole("button", { name: "تایید و ادامه" });
  await goOn.tap();
  await page.getByText("شهر برگزاری کلاس‌ها").waitFor();
  await goOn.last().tap();
  await page.getByRole("button", { name: "احراز هویت" }).tap();
  await page.getByLabel("کد ملی").fill("0012345678");
  await page.getByLabel("آدرس دقیق").fill("تهران، خیابان یکم");
  await page.getByRole("button", { name: "ذخیره تغییرات" }).tap();
  await page.getByLabel("کد ملی").waitFor({ state: "detached" });
  await goOn.last().tap();
  const [invoice, payment] = await Promise.all([
    page.waitForRequest(/addCourseFactor/),
    page.context().waitForEvent("page"),
    page.getByRole("button", { name: "پرداخت و ثبت‌نام" }).tap(),
  ]);
  expect(invoice.postDataJSON()).toMatchObject({ course_id: 3, cityName: "کرمان" });
  await payment.getByText("پرداخت شد").tap();
  await payment.getByRole("button", { name: "مشاهده دوره" }).waitFor();
  await page.getByRole("button", { name: "پرداخت و ثبت‌نام" }).tap();
  await page.getByRole("heading", { name: "راهنمای دوره" }).waitFor();
  expect(page.context().pages()).toEqual([page, payment]);
});

test("who was registered without an answer finds his course as soon as he has read that none came", async () => {
  const page = await startApp({ serviceWorkers: "block" });
  await signIn(page);
  await page.goto("/application/course/1");
  await page.getByRole("button", { name: "ثبت‌نام دوره آفلاین" }).tap();
  const loseAnswer = (route: Route) => route.fetch().then(() => route.abort());
  await page.route("**/getPaymentUrl/", loseAnswer, { times: 1 });
  await page.getByRole("button", { name: "ثبت‌نام", exact: true }).tap();
  await page.getByRole("alertdialog", { name: "خطا" }).waitFor();
  await page.goBack();
  await page.getByText("0/4 جلسه").waitFor();
});

test("who takes part in a course is led into it where he would pay again", async () => {
  const page = await startApp({ serviceWorkers: "block" });
  await signIn(page);
  await page.goto("/application/course/1");
  await page.getByRole("button", { name: "ثبت‌نام دوره آفلاین" }).tap();
  await page.getByRole("button", { name: "ثبت‌نام", exact: true }).tap();
  await page.getByText("0/4 جلسه").waitFor();
  await page.goto("/application/course/1");
  await page.getByRole("button", { name: "ثبت‌نام دوره آفلاین" }).tap();
  await page.getByRole("button", { name: "ثبت‌نام", exact: true }).tap();
  await page.getByText("0/4 جلسه").waitFor();
});
