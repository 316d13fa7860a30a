import type { CDPSession, Locator } from "playwright-core";
import { expect, test } from "vitest";
import { createTestTone } from "../service/test_tone";
import { bringReminder, unfold } from "./browser";
import { startApp } from "./start_app";

async function middleOf(element: Locator): Promise<{ x: number; y: number }> {
  const { x, y, width, height } = (await element.boundingBox())!;
  return { x: x + width / 2, y: y + height / 2 };
}

/** Two thumbs in turn: each comes down before the other one is lifted. */
async function tapWithTwoThumbs(session: CDPSession, { x, y }: { x: number; y: number }, taps: number) {
  const thumb = (id: number) => ({ id, x: x + (id === 0 ? -20 : 20), y });
  const send = (type: "touchStart" | "touchEnd", touchPoints: object[]) =>
    session.send("Input.dispatchTouchEvent", { type, touchPoints } as never);
  await send("touchStart", [thumb(0)]);
  for (let tap = 1; tap < taps; tap += 1) {
    await send("touchStart", [thumb(0), thumb(1)]);
    await send("touchEnd", [thumb(tap % 2)]);
    await send("touchStart", [thumb(0), thumb(1)]);
    await send("touchEnd", [thumb(tap % 2)]);
  }
  await send("touchEnd", []);
}

test("the dhikr counter counts every tap of two thumbs, and goes on from there after a restart or from a number that is typed", async () => {
  const page = await startApp();
  const openCounter = () => page.getByText("ذکرشمار").first().tap();
  await openCounter();
  const button = page.getByRole("button", { name: "تعداد", exact: true });
  const shown = page.getByRole("status");
  await button.tap();
  await expect.poll(() => shown.textContent()).toBe("1");
  await tapWithTwoThumbs(await page.context().newCDPSession(page), await middleOf(button), 6);
  await expect.poll(() => shown.textContent()).toBe("12");

  await expect
    .poll(async () => {
      await page.reload();
      await openCounter();
      await button.waitFor();
      await page.waitForTimeout(500);
      return shown.textContent();
    })
    .toBe("12");

  await page.getByRole("button", { name: "تغییر شمارشگر" }).tap();
  await page.getByRole("textbox").fill("۳۰");
  await page.keyboard.press("Enter");
  await expect.poll(() => shown.textContent()).toBe("30");
});

test("a target that is corrected at its front keeps its zeros, and the way of counting", async () => {
  const page = await startApp();
  const tap = (name: string) => page.getByRole("button", { name, exact: true }).tap();
  await page.getByText("ذکرشمار").first().tap();
  await unfold(page.getByRole("button", { name: "انتخاب ذکر" }));
  const target = page.getByLabel("تعداد ذکر را وارد کنید");
  await target.fill("1000");
  await page.getByText("کاهشی").tap();
  await target.press("Home");
  await page.keyboard.press("Delete");
  await page.keyboard.type("2");
  expect(await target.inputValue()).toBe("2000");
  await tap("شروع");
  await expect.poll(() => page.getByRole("status").textContent()).toBe("2000");
});

test("who begins anew before the end can go on with his count", async () => {
  const page = await startApp();
  const tap = (name: string) => page.getByRole("button", { name, exact: true }).tap();
  await page.getByText("ذکرشمار").first().tap();
  const shown = page.getByRole("status").first();
  for (const count of ["1", "2"]) {
    await tap("تعداد");
    await expect.poll(() => shown.textContent()).toBe(count);
  }
  await unfold(page.getByRole("button", { name: "انتخاب ذکر" }));
  await tap("شروع");
  await expect.poll(() => shown.textContent()).toBe("0");
  await tap("منو");
  await tap("فعالیت‌های من");
  await page.getByRole("listitem").getByRole("button").tap();
  await expect.poll(() => shown.textContent()).toBe("2");
});

test("a saved dhikr can be chosen and begun by two fingers at once, again and again", async () => {
  const page = await startApp();
  const tap = (name: string) => page.getByRole("button", { name, exact: true }).tap();
  await page.getByText("ذکرشمار").first().tap();
  await unfold(page.getByRole("button", { name: "انتخاب ذکر" }));
  await tap("افزودن ذکر جدید");
  await page.getByRole("textbox").first().fill("یا رب");
  await tap("ذخیره در لیست");
  await tap("متوجه شدم");
  for (let round = 0; round < 3; round += 1) {
    const [saved, begin] = [
      await middleOf(page.getByRole("button", { name: "یا رب", exact: true })),
      await middleOf(page.getByRole("button", { name: "شروع" })),
    ];
    await Promise.all([page.touchscreen.tap(saved.x, saved.y), page.touchscreen.tap(begin.x, begin.y)]);
    await page.waitForTimeout(1000);
    // Where the browser has taken both for one tap, the choice is still open.
    if (!(await page.getByRole("button", { name: "شروع" }).isVisible())) {
      await unfold(page.getByRole("button", { name: "انتخاب ذکر" }));
    }
    await page.waitForTimeout(1000);
    await page.getByText("صلوات", { exact: true }).tap();
    await page.getByRole("radio", { name: "صلوات", checked: true }).waitFor();
  }
});

test("a dhikr that sounds counts every tap, also while it still sounds", async () => {
  const page = await startApp();
  const tap = (name: string) => page.getByRole("button", { name, exact: true }).tap();
  await page.getByText("ذکرشمار").first().tap();
  await unfold(page.getByRole("button", { name: "انتخاب ذکر" }));
  await tap("افزودن ذکر جدید");
  await unfold(page.getByRole("button", { name: "افزودن ذکر از فایل" }));
  await page.getByRole("textbox").fill("یا رب");
  const [chooser] = await Promise.all([page.waitForEvent("filechooser"), tap("انتخاب از مدیریت فایل")]);
  const buffer = Buffer.from(await createTestTone(60, "dhikr").arrayBuffer());
  await chooser.setFiles({ name: "dhikr.mp3", mimeType: "audio/mpeg", buffer });
  await page.getByText("dhikr.mp3").waitFor();
  await tap("ذخیره در لیست");
  await tap("متوجه شدم");
  await page.getByRole("button", { name: "یا رب", pressed: true }).waitFor();
  await tap("شروع");
  for (let counted = 1; counted <= 5; counted += 1) {
    await tap("تعداد");
    await expect.poll(() => page.getByRole("status").textContent()).toBe(String(counted));
  }
  await page.getByRole("button", { name: "توقف پخش" }).waitFor();
});

test("a reminder stays until he who counts has seen it", async () => {
  const page = await startApp();
  await page.getByText("ذکرشمار").first().tap();
  await page.getByRole("button", { name: "تعداد", exact: true }).tap();
  const closeReminder = await bringReminder(page);
  const { x, y } = await middleOf(page.getByRole("dialog").getByRole("button"));
  for (let tap = 0; tap < 10; tap += 1) {
    await page.touchscreen.tap(x, y);
    await page.waitForTimeout(150);
  }
  await closeReminder();
  await page.getByRole("dialog").waitFor({ state: "detached" });
});

test("a recorded dhikr stays until the next recording has ended, also for who taps twice or loses the page", {
  tags: ["oldest"],
}, async () => {
  const page = await startApp({ permissions: ["notifications", "microphone"] });
  const openRecorder = async () => {
    await page.getByText("ذکرشمار").first().tap();
    await unfold(page.getByRole("button", { name: "انتخاب ذکر" }));
    await page.getByRole("button", { name: "افزودن ذکر جدید" }).tap();
  };
  const [record, end] = ["ضبط صدا", "پایان ضبط"].map((name) => page.getByRole("button", { name }));
  const play = page.getByRole("button", { name: "پخش", disabled: false });
  await openRecorder();
  await unfold(page.getByRole("button", { name: "افزودن ذکر صوتی" }));
  await record!.tap();
  await page.getByText("0:02").waitFor();
  await end!.dblclick({ delay: 120 });
  await play.waitFor();

  await record!.tap();
  await page.getByText("0:02").waitFor();
  await page.reload();
  await openRecorder();
  await play.waitFor();
});
