import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { listNotifications } from "./browser";
import { newNumber, signIn, signInAsAnother, startApp } from "./start_app";

const tap = (page: Page, name: string) => page.getByRole("button", { name, exact: true }).last().tap();
const counted = (page: Page) => page.getByRole("status").last();
const noteList = (page: Page) => page.locator("[data-route=NotesListScreen]");

async function openNotes(page: Page): Promise<void> {
  await tap(page, "یادداشت‌ها");
  await tap(page, "لیست یادداشت‌ها");
}

async function backToMainPage(page: Page): Promise<void> {
  for (;;) {
    const depth = await page.locator("[data-route]:not([data-closing])").count();
    if (depth === 1) return;
    await page.goBack();
    await expect.poll(() => page.locator("[data-route]:not([data-closing])").count()).toBe(depth - 1);
  }
}

async function signOut(page: Page): Promise<void> {
  await tap(page, "منو");
  await page.getByText("خروج از حساب کاربری").tap();
  await tap(page, "بله");
  await page.getByRole("dialog").waitFor({ state: "detached" });
}

test("the next user of a phone finds nothing of the one before, who finds all of it again", {
  timeout: 180_000,
}, async () => {
  const page = await startApp();
  const owner = newNumber();
  await signIn(page, owner);
  await openNotes(page);
  await tap(page, "یادداشت جدید");
  await page.getByLabel("عنوان یادداشت").fill("خرید");
  await page.getByLabel("یک یادداشت جدید").fill("نان");
  await tap(page, "ذخیره کن");
  await noteList(page).getByText("خرید").waitFor();
  await backToMainPage(page);
  await page.getByText("ذکرشمار").first().tap();
  await tap(page, "تعداد");
  await expect.poll(() => counted(page).textContent()).toBe("1");
  await backToMainPage(page);
  await page.getByText("پادکست").tap();
  // The main page below names it too.
  await page.locator("[data-route]").last().getByText("قنات").first().tap();
  await tap(page, "پخش");
  const player = page.getByRole("button", { name: "توقف" });
  await player.first().waitFor();
  await backToMainPage(page);

  await page.evaluate(async () => (await navigator.serviceWorker.ready).showNotification("خرید"));
  expect(await listNotifications(page)).toContain("خرید");

  await signOut(page);
  await signInAsAnother(page);
  expect(await player.count()).toBe(0);
  await expect.poll(() => listNotifications(page)).toEqual([]);
  await openNotes(page);
  await noteList(page).getByText("هیچ یادداشتی").waitFor();
  await backToMainPage(page);
  await page.getByText("ذکرشمار").first().tap();
  await expect.poll(() => counted(page).textContent()).toBe("0");
  await backToMainPage(page);

  await signOut(page);
  await signInAsAnother(page, owner);
  await openNotes(page);
  await noteList(page).getByText("خرید").waitFor();
  await backToMainPage(page);
  await page.getByText("ذکرشمار").first().tap();
  await expect.poll(() => counted(page).textContent()).toBe("1");
});
