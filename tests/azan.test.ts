import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { isAbove, isInSight, listNotifications, openPhone, sleep } from "./browser";
import { openScreens } from "./screens/open_screens";
import { startApp } from "./start_app";

/** A time of the first day of spring, on which the azan comes at 12:11. */
const at = (time: string) => new Date(`2026-03-21T${time}+03:30`);

/** A phone on which it is 12:00 of the first day of spring, with the calendar open and the azan switched on. */
async function openWithAzan(reminder = "هنگام اذان", volume?: number): Promise<Page> {
  const phone = await openPhone({ permissions: ["notifications"] });
  const page = await phone.newPage();
  await page.clock.install({ time: at("12:00") });
  await page.goto("/");
  await page.getByRole("button", { name: "انجام شد" }).tap();
  await page.getByText("تقویم").first().tap();
  await page.getByRole("button", { name: "بله" }).tap();
  await page.getByRole("combobox", { name: "زمان یادآوری" }).selectOption(reminder);
  if (volume !== undefined) await page.getByLabel("میزان بلندی صدا").fill(String(volume));
  await page.getByRole("button", { name: "ذخیره تنظیمات" }).tap();
  await page.getByRole("button", { name: "خیر", exact: true }).tap();
  return page;
}

test("the azan rings at its minute over whatever is open, and its report says so", async () => {
  const page = await openWithAzan();
  await page.evaluate(() => {
    const play = HTMLMediaElement.prototype.play;
    HTMLMediaElement.prototype.play = function () {
      this.addEventListener("playing", () => document.body.classList.add("sounds"));
      return play.call(this);
    };
  });
  await page.clock.pauseAt(at("12:10:59"));
  expect(await page.getByText("اذان ظهر به افق").count()).toBe(0);
  await page.clock.resume();
  await page.getByText("اذان ظهر به افق").waitFor();
  await page.locator("body.sounds").waitFor({ state: "attached" });
  await page.reload();
  await page.getByText("اذان ظهر به افق").waitFor();
  await page.getByRole("button", { name: "بی‌صدا" }).tap();
  await page.getByRole("button", { name: "با صدا" }).waitFor();
  await page.getByRole("button", { name: "بستن" }).tap();
  await page.getByText("تقویم").first().tap();
  await page.getByRole("button", { name: "منو" }).last().tap();
  await page.getByRole("button", { name: "گزارش اذان" }).tap();
  await page.getByText("پخش شده").waitFor();
});

test("a reminder that comes late and stays open says how many minutes are left", async () => {
  const page = await openWithAzan("10 دقیقه مانده به اذان");
  for (const [time, left] of [
    ["12:03", 8],
    ["12:07", 4],
  ] as const) {
    await page.clock.pauseAt(at(time));
    await page.clock.resume();
    await page.getByText(`${left}دقیقه تا اذان ظهر`).waitFor();
  }
});

test("the window that a reminder has opened leads to the app, where the azan rings", async () => {
  const page = await openWithAzan("10 دقیقه مانده به اذان");
  await page.clock.pauseAt(at("12:04"));
  await page.clock.resume();
  await page.goto(`/azan.html?alarm=${at("12:01").getTime()}`);
  await page.getByText("7دقیقه تا اذان ظهر").waitFor();
  await page.clock.pauseAt(at("12:11"));
  await page.clock.resume();
  await page.getByText("اذان ظهر به افق").waitFor();
});

test("whoever looks at something else gets a notification, and the azan waits for him", async () => {
  const page = await openWithAzan();
  await page.evaluate(() => {
    Object.defineProperty(document, "visibilityState", { value: "hidden", configurable: true });
    return navigator.serviceWorker.ready;
  });
  await page.clock.pauseAt(at("12:11"));
  await page.clock.resume();
  await expect.poll(() => listNotifications(page)).toEqual(["اذان ظهر به افق تهران"]);
  await page.getByRole("button", { name: "بستن" }).tap();
  await expect.poll(() => listNotifications(page)).toEqual([]);
});

test("the notification of an azan whose page the phone has ended goes with the next start", async () => {
  const page = await openWithAzan();
  await page.evaluate(async () => {
    const { ready } = navigator.serviceWorker;
    await (await ready).showNotification("اذان صبح", { tag: "azan", data: { azan: "1774058000000" } });
  });
  const next = await page.context().newPage();
  await page.close();
  await next.goto("/");
  await expect.poll(() => listNotifications(next)).toEqual([]);
});

test("an azan that was left open does not ring again when its user comes back from another page", async () => {
  const { page } = await openScreens();
  await page.evaluate(() => window.screenTester.visit("AzanRingScreen"));
  await page.goto("about:blank");
  await page.goBack();
  await page.getByRole("button", { name: "منو" }).waitFor();
});

test("an azan that was left open makes way for who comes back long after, and tells when it was never heard", async () => {
  const page = await openWithAzan();
  await page.evaluate(() => {
    // As browsers do that want a tap first.
    HTMLMediaElement.prototype.play = () => Promise.reject(new DOMException("", "NotAllowedError"));
  });
  await page.clock.pauseAt(at("12:11"));
  await page.clock.resume();
  const azan = page.getByText("اذان ظهر به افق");
  await page.getByRole("button", { name: "پخش اذان" }).waitFor();
  await sleep(page, 1);
  await azan.waitFor();
  await sleep(page, 300);
  await page.getByText("اذان ظهر پخش نشد").waitFor();
  await azan.waitFor({ state: "detached" });
});

test("who has not touched the app is asked for a tap before the azan comes, and it sounds at the first one", async () => {
  const page = await openWithAzan();
  await page.addInitScript(() => {
    // As a browser that has just been started. To a real one, each question of this test is a tap.
    const activation = { hasBeenActive: false };
    Object.defineProperty(navigator, "userActivation", { value: activation });
    addEventListener("click", () => Object.assign(activation, { hasBeenActive: true }), { capture: true });
    Object.defineProperty(AudioContext.prototype, "state", { value: "suspended" });
    const { play } = HTMLMediaElement.prototype;
    HTMLMediaElement.prototype.play = function () {
      if (activation.hasBeenActive) return play.call(this);
      return Promise.reject(new DOMException("", "NotAllowedError"));
    };
  });
  await page.reload();
  await page.getByRole("button", { name: "منو" }).waitFor();
  await page.clock.runFor("00:11");
  const request = page.getByText("یک بار صفحه را لمس کنید");
  await request.waitFor();
  await page.evaluate(() => navigator.serviceWorker.ready);
  await page.clock.pauseAt(at("12:11"));
  await page.clock.resume();
  await page.getByRole("button", { name: "پخش اذان" }).waitFor();
  await expect.poll(() => listNotifications(page)).toEqual(["اذان ظهر به افق تهران"]);
  await page.touchscreen.tap(180, 450);
  await page.getByRole("button", { name: "بی‌صدا" }).waitFor();
  await request.waitFor({ state: "hidden" });
});

test("an azan that has ended makes way on a phone that stays in view, too", async () => {
  const page = await openWithAzan();
  await page.evaluate(() => {
    const { play } = HTMLMediaElement.prototype;
    HTMLMediaElement.prototype.play = function () {
      this.playbackRate = 16;
      this.addEventListener("ended", () => document.body.classList.add("silent"));
      return play.call(this);
    };
  });
  await page.clock.pauseAt(at("12:11"));
  await page.clock.resume();
  const azan = page.getByText("اذان ظهر به افق");
  await azan.waitFor();
  await page.locator("body.silent").waitFor({ state: "attached" });
  await page.clock.fastForward("06:00");
  await azan.waitFor({ state: "detached" });
});

test("an azan without a sound waits on the screen, and is told to who comes back long after", async () => {
  const page = await openWithAzan("هنگام اذان", 0);
  await page.clock.pauseAt(at("12:11"));
  await page.clock.resume();
  const azan = page.getByText("اذان ظهر به افق");
  await azan.waitFor();
  await page.evaluate(() => {
    Object.defineProperty(HTMLMediaElement.prototype, "paused", { value: true });
  });
  await page.clock.fastForward("10:00");
  await page.waitForTimeout(500);
  await azan.waitFor();
  await sleep(page, 300);
  await page.getByText("اذان ظهر پخش نشد، چون بلندی صدا صفر است").waitFor();
  await azan.waitFor({ state: "detached" });
});

test("an azan that the phone has slept through does not ring later, but is told", async () => {
  const page = await openWithAzan();
  await page.clock.pauseAt(at("13:00"));
  await page.clock.resume();
  await page.getByText("اذان ظهر پخش نشد").waitFor();
  expect(await page.getByText("اذان ظهر به افق").count()).toBe(0);
});

test("all settings of the azan can be reached on a low phone", async () => {
  const phone = await openPhone({ permissions: ["notifications"], viewport: { width: 360, height: 520 } });
  const page = await phone.newPage();
  await page.goto("/");
  await page.getByRole("button", { name: "انجام شد" }).tap();
  await page.getByText("تقویم").first().tap();
  await page.getByRole("button", { name: "بله" }).tap();
  await page.getByRole("tabpanel").first().hover();
  await page.mouse.wheel(0, 2000);
  const [volume, save] = [
    page.getByRole("slider").last(),
    page.getByRole("button", { name: "ذخیره تنظیمات" }),
  ];
  await expect.poll(() => isAbove(volume, save)).toBe(true);
});

test("the sample of an azan says when it can't be had, and stops while it is on its way", async () => {
  const page = await startApp({ serviceWorkers: "block" });
  await page.getByText("تقویم").first().tap();
  await page.getByRole("button", { name: "بله" }).tap();
  const muezzin = page.getByRole("combobox", { name: "انتخاب مؤذن" });
  const play = page.getByRole("button", { name: "پخش", exact: true }).last();
  const isMissing = page.getByText("صوت دانلود نشده است");
  await page.route(/\.(m4a|mp3)$/, (route) => route.abort());
  await expect.poll(() => isInSight(play)).toBe(true);
  for (const name of ["صوت پیش‌فرض", "صوت آزمایشی اذان ۱"]) {
    await muezzin.selectOption(name);
    await play.tap();
    await isMissing.waitFor();
    await isMissing.waitFor({ state: "hidden" });
  }
  await page.unrouteAll();
  await page.route(/\.mp3$/, () => {});
  await play.tap();
  const stop = page.getByRole("button", { name: "توقف پخش" });
  await stop.tap();
  await stop.waitFor({ state: "detached" });
});

test("what was switched before a look at all settings stays so", async () => {
  const page = await startApp();
  const tap = (name: string) => page.getByRole("button", { name, exact: true }).tap();
  await page.getByText("تقویم").first().tap();
  await tap("فعلاً نه");
  await tap("خیر");
  await tap("منو");
  await tap("مدیریت پخش اذان");
  const dawn = page.getByRole("checkbox", { name: "پخش اذان صبح" });
  await dawn.uncheck();
  await tap("تنظیمات پیشرفته");
  await page.getByRole("heading", { name: "تنظیمات اذان" }).waitFor();
  await page.goBack();
  await page.getByRole("heading", { name: "تنظیمات اذان" }).waitFor({ state: "detached" });
  expect(await dawn.isChecked()).toBe(false);
  await page.goBack();
  await page.getByText("تغییرهای پخش اذان ذخیره نشد").waitFor();
});

test("who has chosen a country without a city is told so before the settings count as saved", async () => {
  const page = await startApp();
  await page.getByText("تقویم").first().tap();
  await page.getByRole("button", { name: "بله" }).tap();
  await page.getByRole("tab", { name: "مکان و زمان" }).tap();
  const save = page.getByRole("button", { name: "ذخیره تنظیمات" });
  await page.getByText("شهر فعلی : تهران").waitFor();
  await page.getByRole("combobox", { name: "کشور" }).selectOption("عراق");
  await save.tap();
  await page.getByText("شهر را هم انتخاب کنید").waitFor();
  await page.getByRole("combobox", { name: "استان" }).selectOption({ index: 1 });
  await page.getByRole("combobox", { name: "شهر" }).selectOption({ index: 1 });
  await save.tap();
  await page.getByText("با موفقیت ذخیره شد").waitFor();
});

test("who chooses hours while the azan is off reads that none rings", async () => {
  const page = await startApp();
  const tap = (name: string) => page.getByRole("button", { name, exact: true }).tap();
  const isOn = page.getByRole("checkbox", { name: "مدیریت پخش اذان" });
  const openSettings = async () => {
    await tap("منو");
    await tap("تنظیمات اذان");
    // A tap on what still moves would turn the tabs.
    await expect.poll(() => isInSight(isOn)).toBe(true);
  };
  await page.getByText("تقویم").first().tap();
  await tap("فعلاً نه");
  await tap("خیر");
  await openSettings();
  await tap("عشاء");
  await tap("ذخیره تنظیمات");
  await page.getByText("هیچ اذانی پخش نمی‌شود").waitFor();
  await openSettings();
  await isOn.check();
  await page.goBack();
  await page.getByText("تغییرهای تنظیمات اذان ذخیره نشد").waitFor();
});

test("who switches the azan on is asked until he answers where he lives, and names his city where the phone can't", async () => {
  const page = await startApp();
  const tap = (name: string) => page.getByRole("button", { name }).last().tap();
  const isOn = page.getByRole("checkbox", { name: "مدیریت پخش اذان" });
  const openSettings = async () => {
    await page.getByText("تنظیمات اذان").first().tap();
    await expect.poll(() => isInSight(isOn)).toBe(true);
  };
  await openSettings();
  await isOn.check();
  await tap("ذخیره تنظیمات");
  const question = page.getByText("شهر فعلی : تهران");
  await question.waitFor();
  await page.goBack();
  await question.waitFor({ state: "detached" });
  await openSettings();
  await tap("ذخیره تنظیمات");
  await question.waitFor();
  await tap("بله");
  await page.getByRole("searchbox").waitFor();
  await tap("بازگشت");
  await openSettings();
  await tap("ذخیره تنظیمات");
  await question.waitFor();
  await tap("بله");
  await page.getByRole("searchbox").fill("تهران");
  await tap("شهر تهران");
  await page.getByText("شهرهای اضافه شده").waitFor();
  await tap("بازگشت");
  await openSettings();
  await tap("ذخیره تنظیمات");
  await isOn.waitFor({ state: "detached" });
  await page.waitForTimeout(500);
  expect(await page.getByRole("dialog").count()).toBe(0);
});
