import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { openPage, openPhone } from "../browser";

const play = { name: "پخش", exact: true };
const pause = { name: "توقف پخش" };
const sample = (page: Page, name: string) => page.locator(`[data-sample=${name}]`);
test("a sound goes where it is tapped, plays on under other screens and is found again after a restart", async () => {
  const page = await openPage("/kit.html?group=sound");
  const panel = sample(page, "MediaItemPlayerView");
  await panel.getByRole("button", play).nth(1).tap();
  await panel.getByRole("button", pause).waitFor();
  const slider = panel.getByRole("slider").nth(1);
  const { x, y, width, height } = (await slider.boundingBox())!;
  await page.touchscreen.tap(x + width / 2, y + height / 2);
  await panel.getByText("33:20").waitFor();

  const bar = page.getByRole("button", { name: /^آهنگ آزمایشی دوم/ });
  await bar.tap({ position: { x: 150, y: 20 } });
  const top = page.locator("[data-route=content_details]");
  await top.getByRole("button", pause).waitFor();
  await top.getByText(/^33:/).waitFor();
  // A tap there opens no second page of the same kind.
  await top.getByRole("button", { name: /^آهنگ آزمایشی دوم/ }).tap({ position: { x: 150, y: 20 } });
  await page.waitForTimeout(500);
  expect(await page.locator("[data-route=content_details]").count()).toBe(1);
  expect(await page.evaluate(() => navigator.mediaSession.playbackState)).toBe("playing");

  await top.getByRole("button", pause).tap();
  await top.getByRole("button", play).waitFor();
  await page.reload();
  await panel.getByText(/^33:/).waitFor();
  await panel.getByRole("button", play).nth(1).tap();
  await panel.getByRole("button", pause).waitFor();
  expect(await panel.getByText(/^33:/).count()).toBe(1);
});

test("the end of a sound is followed by what the user has chosen", async () => {
  const page = await openPage("/kit.html?sample=PlaylistPlayerBar");
  const slider = page.getByRole("slider");
  const message = (words: string) => page.getByRole("status").filter({ hasText: words }).waitFor();
  const playToEnd = async () => {
    await slider.focus();
    await slider.press("End");
  };
  await page.getByRole("button", play).tap();
  await page.getByRole("button", pause).waitFor();
  await playToEnd();
  await page.getByRole("button", play).waitFor();

  await page.getByRole("button", { name: "پخش صوت فعلی" }).tap();
  await message("تکرار صوت فعلی");
  await page.getByRole("button", play).tap();
  await page.getByRole("button", pause).waitFor();
  await playToEnd();
  await page.getByText(/^00:0[1-9]$/).waitFor();

  await page.getByRole("button", { name: "تکرار صوت فعلی" }).tap();
  await message("پخش ترتیبی صوت");
  await playToEnd();
  await message("بعدی");
});

test("a downloaded sound plays and goes where it is tapped without a network", async () => {
  const page = await openPage("/kit.html?sample=DownloadedSound");
  await page.getByRole("button", { name: "Download" }).tap();
  await page.getByRole("button", { name: "Downloaded" }).waitFor();
  await page.getByText("10:00").waitFor();
  await page.context().setOffline(true);
  await page.getByRole("button", play).tap();
  await page.getByRole("button", pause).waitFor();
  const { x, y, width, height } = (await page.getByRole("slider").boundingBox())!;
  await page.touchscreen.tap(x + width / 2, y + height / 2);
  await page.getByText(/^05:0[1-9]$/).waitFor();
});

test("a sound in one window of the app pauses that in another", async () => {
  const phone = await openPhone();
  const windows = [await phone.newPage(), await phone.newPage()] as const;
  for (const page of windows) {
    await page.goto("/kit.html?sample=PostAudioPlayerRow");
    await page.getByRole("button", play).tap();
    await page.getByRole("button", pause).waitFor();
  }
  await windows[0].getByRole("button", play).waitFor();
});
