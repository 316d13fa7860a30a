import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { openPage, readStoredSettings, remindDuring, setHidden } from "./browser";

const tap = (page: Page, button: string) => page.getByRole("button", { name: button, exact: true }).tap();

/** Starts the app on a new phone and goes to the sign-in screen by way of the profile. */
async function openSignIn(): Promise<Page> {
  const page = await openPage("/", { permissions: ["notifications"], serviceWorkers: "block" });
  // The first start asks for permissions, a moment after the main page has come.
  await page.addLocatorHandler(page.getByRole("button", { name: "انجام شد" }), (done) => done.tap());
  await tap(page, "پروفایل");
  await tap(page, "ورود به حساب");
  return page;
}

/** On the sign-in screen. */
async function askForCode(page: Page, identifier: string): Promise<void> {
  await page.getByLabel("ایمیل / شماره همراه").fill(identifier);
  await page.getByRole("checkbox").tap();
  await tap(page, "ورود به برنامه");
}

const userName = (page: Page) => page.getByRole("heading", { name: "مریم حسینی" });
const code = (page: Page) => page.getByLabel("کد تایید 5 رقمی");

test("the user signs in by mobile number, is still signed in after a restart, and signs out", async () => {
  const page = await openSignIn();
  await askForCode(page, "۰۹۱۲۳۴۵۶۷۸۹");
  await code(page).fill("۱۲۳۴۵");
  await userName(page).waitFor();

  await page.reload();
  await tap(page, "منو");
  await tap(page, "خروج از حساب کاربری");
  await tap(page, "بله");
  await tap(page, "پروفایل");
  await page.getByRole("button", { name: "ورود به حساب" }).waitFor();
  expect(await userName(page).count()).toBe(0);
});

test("a wrong code is told, and the right one signs in by e-mail", async () => {
  const page = await openSignIn();
  await askForCode(page, "maryam@example.ir");
  await code(page).fill("54321");
  await page.getByRole("alertdialog", { name: "کد تایید وارد شده اشتباه است." }).waitFor();
  await page.keyboard.press("Escape");
  await code(page).fill("12345");
  await userName(page).waitFor();
});

test("a reminder that comes while the code is asked for or checked holds nobody up", async () => {
  const page = await openSignIn();
  await remindDuring(page, /loginMobile/, () => askForCode(page, "09123456788"));
  await remindDuring(page, /sendVerifyCode/, () => code(page).fill("12345"));
  await userName(page).waitFor();
});

test("who leaves to read the code comes back to its page, though the phone has closed the app", async () => {
  const page = await openSignIn();
  await askForCode(page, "09123456787");
  await code(page).waitFor();
  await setHidden(page, true);
  // A page that the phone closes doesn't hear of it, and so keeps no more than it has.
  await page.evaluate(() => {
    Storage.prototype.setItem = () => {};
    history.replaceState = () => {};
  });
  await page.waitForTimeout(1000);
  await page.reload();
  await code(page).fill("12345");
  await tap(page, "پروفایل");
  await userName(page).waitFor();
});

async function chooseFromGallery(page: Page, buffer: Buffer): Promise<void> {
  const [chooser] = await Promise.all([page.waitForEvent("filechooser"), tap(page, "انتخاب از گالری")]);
  await chooser.setFiles({ name: "me.png", mimeType: "image/png", buffer });
}

/** Of as many bytes as those of phones. */
async function takePhoto(page: Page): Promise<Buffer> {
  const picture = await page.screenshot({ clip: { x: 0, y: 0, width: 90, height: 120 } });
  return Buffer.concat([picture, Buffer.alloc(4_000_000)]);
}

test("a phone's photo is made small before it goes out as the profile picture", async () => {
  const page = await openSignIn();
  await askForCode(page, "09123456786");
  await code(page).fill("12345");
  await tap(page, "ویرایش پروفایل");
  await page.getByText("تغییر عکس پروفایل").tap();
  await chooseFromGallery(page, await takePhoto(page));
  await page.locator("img[src^=blob]").waitFor();
  const [answer] = await Promise.all([page.waitForResponse(/editProfile/), tap(page, "ذخیره تغییرات")]);
  const { data } = await answer.json();
  const sent = await fetch(new URL(data.avatarUrl, page.url()));
  expect((await sent.blob()).size).toBeLessThan(200_000);
});

test("the identity form takes photos alone, and keeps its entries over the end of the page and of the session", async () => {
  const page = await openSignIn();
  await askForCode(page, "09123456789");
  await code(page).fill("12345");
  await tap(page, "احراز هویت");
  await page.getByLabel("کد ملی").fill("۰۰۱۲۳۴۵۶۷۸");
  await page.getByLabel("شماره ثابت").fill("+۹۸ ۲۱ ۱۲۳۴ ۵۶۷۸");
  await page.getByLabel("آدرس دقیق").fill("تهران، خیابان انقلاب");
  await tap(page, "ویرایش");
  await page.getByLabel("تلفن همراه").fill("9351112233");

  const choosePhoto = async (buffer: Buffer) => {
    await tap(page, "برای ارسال عکس ضربه بزنید");
    await chooseFromGallery(page, buffer);
  };
  const photo = page.getByRole("img", { name: "ارسال عکس رسمی" });
  await choosePhoto(Buffer.from("<svg/>"));
  await page
    .getByText(/^فرمت عکس/)
    .nth(1)
    .waitFor();
  expect(await photo.count()).toBe(0);

  await page.reload();
  await tap(page, "پروفایل");
  await tap(page, "احراز هویت");
  await expect.poll(() => page.getByLabel("کد ملی").inputValue()).toBe("0012345678");
  expect(await readStoredSettings(page)).not.toContain("0012345678");
  // One that was never confirmed is still open for writing.
  await page.getByLabel("تلفن همراه").fill("9123456789");
  // It is larger than the service takes.
  await choosePhoto(await takePhoto(page));
  await photo.waitFor();

  const session = /getMyProfile|editProfile|refreshToken/;
  await page.route(session, (route) => route.fulfill({ status: 401, json: {} }));
  await tap(page, "ذخیره تغییرات");
  await page.getByText("لطفا مجدد وارد حساب کاربری شوید.").waitFor();
  await tap(page, "ورود");
  await page.unroute(session);
  await askForCode(page, "09123456789");
  await code(page).fill("12345");
  await tap(page, "ذخیره تغییرات");
  await page.getByText("فرم احراز هویت با موفقیت ثبت شد.").waitFor();
  await tap(page, "احراز هویت");
  await photo.waitFor();
  await expect.poll(() => page.getByLabel("شماره ثابت").inputValue()).toBe("02112345678");
});
