import { expect, test } from "vitest";
import { isInSight, remindDuring } from "./browser";
import { signIn, startApp } from "./start_app";

test("an idea that was begun, left and sent stands among the user's own and can be changed there", async () => {
  const page = await startApp({ serviceWorkers: "block" });
  await signIn(page);
  await page.getByText("ایده‌ها", { exact: true }).first().tap();
  const title = page.getByLabel("عنوان ایده شما");
  const send = page.getByRole("button", { name: "ارسال ایده" });
  await send.tap();
  await title.fill("چراغ سر کوچه");
  await page.goBack();
  await title.waitFor({ state: "detached" });

  await send.tap();
  await page.getByRole("combobox").selectOption("همسایگی");
  const [chooser] = await Promise.all([
    page.waitForEvent("filechooser"),
    page.getByRole("button", { name: "پیوست کردن تصویر و فایل" }).tap(),
  ]);
  await chooser.setFiles({
    name: "نقشه.pdf",
    mimeType: "application/pdf",
    buffer: Buffer.from("%PDF"),
  });
  await page.getByText("نقشه.pdf").waitFor();
  await remindDuring(page, /addIdea/, () => send.tap());

  const own = page.getByRole("list", { name: "ایده‌های من" });
  await own.getByRole("button", { name: "چراغ سر کوچه" }).tap();
  await page.getByRole("button", { name: /فایل پیوست ایده/ }).waitFor();
  await page.getByRole("button", { name: "بیشتر" }).tap();
  await page.getByRole("menuitem", { name: "ویرایش" }).tap();
  await title.fill("چراغ خورشیدی سر کوچه");
  await page.getByRole("button", { name: "ذخیره کن" }).tap();
  await own.getByRole("button", { name: "چراغ خورشیدی سر کوچه" }).tap();

  // Who leaves the form meanwhile sees what was saved, too.
  await page.getByRole("button", { name: "بیشتر" }).tap();
  await page.getByRole("menuitem", { name: "ویرایش" }).tap();
  await title.fill("چراغ خورشیدی");
  await page.route(/editMyIdea/, async (route) => {
    const cover = page.getByRole("alertdialog");
    await cover.waitFor();
    await page.goBack();
    await cover.waitFor({ state: "detached" });
    await page.goBack();
    await title.waitFor({ state: "detached" });
    await route.continue();
  });
  await page.getByRole("button", { name: "ذخیره کن" }).tap();
  await page.getByRole("heading", { name: "چراغ خورشیدی", exact: true }).waitFor();
  await page.goBack();
  await own.getByRole("button", { name: "چراغ خورشیدی", exact: true }).waitFor();
});

test("what an idea lacks comes into sight on a low phone", async () => {
  const page = await startApp({ viewport: { width: 360, height: 510 } });
  await signIn(page);
  await page.getByText("ایده‌ها", { exact: true }).first().tap();
  const send = page.getByRole("button", { name: "ارسال ایده" });
  await send.tap();
  await page.getByLabel("عنوان ایده شما").waitFor();
  await send.tap();
  await expect.poll(() => isInSight(page.getByText("عنوان ایده اجباری است."))).toBe(true);
});

test("an idea that has arrived without an answer stands among the user's own on the way back to them", async () => {
  const page = await startApp({ serviceWorkers: "block" });
  await signIn(page);
  await page.getByRole("button", { name: "پروفایل" }).tap();
  await page.getByText("ایده‌های من").tap();
  await page.getByRole("button", { name: "ارسال ایده" }).tap();
  await page.getByRole("combobox").selectOption("همسایگی");
  await page.getByLabel("عنوان ایده شما").fill("چراغ سر کوچه");
  await page.getByLabel("شرح ایده شما").fill("شب‌ها تاریک است.");
  await page.route(/addIdea/, async (route) => {
    await route.fetch();
    await route.abort();
  });
  await page.getByRole("button", { name: "ارسال ایده" }).tap();
  await page.getByText("ایده‌های خود را ببینید").waitFor();
  await page.goBack();
  await page.getByRole("dialog").waitFor({ state: "detached" });
  await page.goBack();
  await page.getByRole("button", { name: "چراغ سر کوچه" }).waitFor();
});
