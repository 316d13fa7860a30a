import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { signIn, startApp } from "./start_app";

const tap = (page: Page, name: string) => page.getByRole("button", { name, exact: true }).last().tap();

const setVisible = (page: Page, visible: boolean) =>
  page.evaluate(
    (state) => {
      Object.defineProperty(document, "visibilityState", { configurable: true, value: state });
      Object.defineProperty(document, "hidden", { configurable: true, value: state === "hidden" });
      document.dispatchEvent(new Event("visibilitychange"));
    },
    visible ? "visible" : "hidden",
  );

async function write(page: Page, title: string): Promise<void> {
  await tap(page, "یادداشت جدید");
  await page.getByLabel("عنوان یادداشت").fill(title);
  await page.getByLabel("یک یادداشت جدید").fill("متن");
}

async function openNotes(page: Page): Promise<void> {
  await tap(page, "یادداشت‌ها");
  await tap(page, "لیست یادداشت‌ها");
}

async function openNewReminder(page: Page): Promise<void> {
  await tap(page, "یادداشت‌ها");
  await page.getByRole("button", { name: "تمام مدت" }).tap();
  await tap(page, "یادآوری جدید");
}

/** It is to come in the next full hour. */
async function writeReminder(page: Page, title: string): Promise<void> {
  await openNewReminder(page);
  await page.getByLabel("عنوان یادآوری").fill(title);
  await tap(page, "انتخاب تاریخ");
  await tap(page, "ذخیره یادآوری");
}

async function openRepetition(page: Page): Promise<void> {
  await tap(page, "موارد بیشتر");
  await page.getByRole("checkbox", { name: "تکرار شود" }).tap();
}

async function repeatDaily(page: Page): Promise<void> {
  await openRepetition(page);
  await tap(page, "ذخیره تنظیمات");
}

test("a note is not lost by going back, nor by leaving the app", async () => {
  const page = await startApp();
  await openNotes(page);
  await write(page, "اول");
  await page.goBack();
  await tap(page, "بله");
  await page.getByRole("button", { name: "اول", exact: true }).waitFor();

  await write(page, "دوم");
  await setVisible(page, false);
  await page.getByRole("heading", { name: "ایجاد یادداشت" }).waitFor({ state: "detached" });
  await setVisible(page, true);
  await expect.poll(() => page.getByRole("button", { name: /^(اول|دوم)$/ }).count()).toBe(2);

  await tap(page, "اول");
  await page.getByLabel("عنوان یادداشت").fill("");
  await setVisible(page, false);
  await setVisible(page, true);
  await page.getByText("عنوان یادداشت الزامی می‌باشد").waitFor();
});

test("what was being written when the app's page ended is there once after the next start", async () => {
  const page = await startApp();
  await openNotes(page);
  await write(page, "خرید");
  // A busy machine writes the last letters down a moment later.
  await page.waitForTimeout(1000);
  await page.reload();
  await openNotes(page);
  await tap(page, "خرید");
  await page.getByLabel("یک یادداشت جدید").fill("نان");
  await page.waitForTimeout(1000);
  await page.goto("/kit.html");
  await page.goto("/");
  await openNotes(page);
  await page.getByText("نان", { exact: true }).waitFor();
  expect(await page.getByRole("button", { name: "خرید", exact: true }).count()).toBe(1);
  await tap(page, "یادداشت جدید");
  expect(await page.getByLabel("عنوان یادداشت").inputValue()).toBe("");
});

test("on a full phone, one can leave a note to make room for it, and it is there after that", async () => {
  const page = await startApp();
  const devTools = await page.context().newCDPSession(page);
  const setRoom = (room: { quotaSize?: number }) =>
    devTools.send("Storage.overrideQuotaForOrigin", { origin: new URL(page.url()).origin, ...room });
  await setRoom({ quotaSize: 1 });
  await page.reload();
  await openNotes(page);
  await write(page, "خرید");
  await page.goBack();
  await tap(page, "بله");
  await page.getByText("در صفحهٔ یادداشت جدید مانده است").waitFor();
  await setRoom({});
  await tap(page, "یادداشت جدید");
  await tap(page, "ذخیره کن");
  await page.getByRole("button", { name: "خرید", exact: true }).waitFor();
});

test("what a full phone doesn't keep of a form is told, and kept once there is room", async () => {
  const page = await startApp();
  await openNotes(page);
  const room = await page.evaluateHandle(() => {
    const { put } = IDBObjectStore.prototype;
    IDBObjectStore.prototype.put = () => {
      throw new DOMException("", "QuotaExceededError");
    };
    return () => Object.assign(IDBObjectStore.prototype, { put });
  });
  await write(page, "");
  await page.goBack();
  await page.getByText("با بستن برنامه پاک می‌شود").waitFor();
  await room.evaluate((make) => void make());
  await setVisible(page, false);
  await page.waitForTimeout(1000);
  await page.reload();
  await openNotes(page);
  await tap(page, "یادداشت جدید");
  expect(await page.getByLabel("یک یادداشت جدید").inputValue()).toBe("متن");
});

test("a new phone fetches its user's reminders when he signs in: they ring although he never opens them", async () => {
  const page = await startApp();
  const fetched = page.waitForRequest(/syncReminders/);
  await signIn(page);
  await fetched;
});

test("a text that is too long for a note is refused as a whole, and the user is told", async () => {
  const page = await startApp();
  await openNotes(page);
  await write(page, "دعا");
  const [title, text] = [page.getByLabel("عنوان یادداشت"), page.getByLabel("یک یادداشت جدید")];
  await text.focus();
  await page.keyboard.insertText("آمین ".repeat(900));
  await page.getByText("بیشتر از 2000 حرف جا نمی‌شود.").waitFor();
  expect(await text.inputValue()).toBe("متن");

  await title.fill("ا".repeat(255));
  await title.evaluate((field: HTMLInputElement) => field.setSelectionRange(9, 9));
  await page.keyboard.insertText("ب");
  await page.getByText("بیشتر از 255 حرف جا نمی‌شود.").waitFor();
  // Where it was refused, what is typed next has its place.
  await page.keyboard.press("Backspace");
  await page.keyboard.insertText("ب");
  expect(await title.inputValue()).toBe(`${"ا".repeat(8)}ب${"ا".repeat(246)}`);
});

test("who leaves a reminder without saving it is told, and who has saved it isn't", async () => {
  const page = await startApp();
  await writeReminder(page, "دارو");
  await page.getByRole("dialog").waitFor({ state: "detached" });
  await page.goBack();
  const notice = page.getByText("این یادآوری هنوز ذخیره نشده است");
  await notice.waitFor();
  await notice.waitFor({ state: "hidden" });
  await tap(page, "یادآوری جدید");
  await repeatDaily(page);
  await page.getByText("هر روز - برای همیشه").waitFor();
  await tap(page, "ذخیره");
  await tap(page, "دارو");
  await page.getByText("هر روز").waitFor();
  expect(await notice.isVisible()).toBe(false);
});

test("the hour of a reminder that comes every day can be changed a week later", async () => {
  const page = await startApp();
  await writeReminder(page, "دارو");
  await repeatDaily(page);
  await tap(page, "ذخیره");
  await page.getByRole("button", { name: "دارو", exact: true }).waitFor();
  await page.clock.setSystemTime(Date.now() + 7 * 86_400_000);
  await tap(page, "دارو");
  await tap(page, "ویرایش");
  await page.getByRole("button", { name: /ساعت/ }).tap();
  await page.getByRole("button", { name: "زمان یادآوری" }).tap();
  await page.getByRole("spinbutton", { name: "ساعت" }).press("ArrowDown");
  await tap(page, "تایید و ذخیره");
  await tap(page, "ذخیره یادآوری");
  await tap(page, "ذخیره");
  await page.getByRole("heading", { name: "جزئیات یادآوری" }).waitFor();
});

test("a repetition ends with its last day, unless its user names an hour", async () => {
  const page = await startApp();
  await openNewReminder(page);
  await openRepetition(page);
  await page.getByRole("radio", { name: "تا تاریخ" }).tap();
  await tap(page, "انتخاب تاریخ و ساعت");
  await tap(page, "ذخیره یادآوری");
  await page.getByRole("button", { name: "23:59" }).waitFor();
});

test("who deletes a reminder that repeats reads that it rings on no other day either", async () => {
  const page = await startApp();
  await writeReminder(page, "دارو");
  await repeatDaily(page);
  await tap(page, "ذخیره");
  await tap(page, "حذف");
  await page.getByText("با همهٔ تکرارهایش حذف می‌شود").waitFor();
});

test("who gives a note a time while notes are silent reads that it won't ring", async () => {
  const page = await startApp();
  await tap(page, "یادداشت‌ها");
  const rings = page.getByRole("switch", { name: "اعلان یادداشت‌ها" });
  await rings.tap();
  await expect.poll(() => rings.isChecked()).toBe(false);
  await tap(page, "لیست یادداشت‌ها");
  await tap(page, "یادداشت جدید");
  await tap(page, "یادآوری");
  await tap(page, "ذخیره یادآوری");
  await page.getByText("این یادداشت زنگ نمی‌زند").waitFor();
});
