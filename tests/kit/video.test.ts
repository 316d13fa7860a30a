import type { Locator, Page } from "playwright-core";
import { expect, test } from "vitest";
import { doubleTapEnd } from "../../src/ui/controls/double_tap";
import { openPage } from "../browser";

const play = { name: "پخش", exact: true };
const pause = { name: "توقف پخش" };
const sample = (page: Page, name: string) => page.locator(`[data-sample="${name}"]`);
const place = (video: Locator) =>
  video.locator("video").evaluate((video: HTMLVideoElement) => video.currentTime);

async function tapTwice(video: Locator, share: number) {
  const taps = video.getByRole("button", { name: "دکمه‌های پخش" });
  const { width, height } = (await taps.boundingBox())!;
  await taps.dblclick({ position: { x: share * width, y: height / 3 } });
}

test("a video goes on over the whole display, and comes back to its page at the place reached there", async () => {
  const page = await openPage("/kit.html?sample=InlineVideoPlayer", {
    viewport: { width: 800, height: 360 },
  });
  await page.getByRole("button", play).tap();
  await page.getByRole("button", { name: "نمایش تمام صفحه" }).tap();
  const full = page.locator("[data-route=FullScreenVideoScreen]");
  await expect.poll(() => page.evaluate(() => document.fullscreenElement !== null)).toBe(true);
  await expect.poll(() => full.locator("video").boundingBox()).toMatchObject({ x: 0, width: 800 });
  await tapTwice(full, 0.5);
  await expect.poll(() => full.getByRole("button", play).count()).toBe(1);
  const before = Math.trunc(await place(full));
  await tapTwice(full, 0.9);
  await tapTwice(full, 0.9);
  await tapTwice(full, 0.1);
  await expect.poll(() => place(full)).toBe(before + 5);

  // The phone's back first leaves the full screen only.
  await page.evaluate(() => document.exitFullscreen());
  await expect.poll(() => full.count()).toBe(0);
  await expect.poll(() => place(page.locator("#root"))).toBe(before + 5);
  await page.getByRole("button", play).waitFor();
});

test("in a post nothing stays over a video that plays, even after a slow start", async () => {
  const page = await openPage("/kit.html?sample=InlineVideoPlayer+inPost");
  await page.route("**/*.mp4", async (route) => {
    await page.waitForTimeout(2500);
    await route.continue();
  });
  await page.getByRole("button", play).tap();
  await page.getByRole("button", pause).waitFor();
  await page.getByRole("button", pause).waitFor({ state: "hidden" });
});

test("a video that can't be had says so, and another try plays it", async () => {
  const page = await openPage("/kit.html?sample=InlineVideoPlayer");
  await page.route("**/*.mp4", (route) => route.abort());
  await page.getByRole("button", play).tap();
  await page.getByText("خطا در اتصال به اینترنت").waitFor();
  await page.unroute("**/*.mp4");
  await page.getByRole("button", { name: "تلاش مجدد" }).tap();
  await page.getByRole("button", pause).waitFor();
});

test("a video over the whole display that can't be had says so, too, and another try plays it", async () => {
  const page = await openPage("/tests/screens/screens.html", { serviceWorkers: "block" });
  await page.route("**/*.mp4", (route) => route.abort());
  await page.getByRole("button", { name: "منو" }).waitFor();
  await page.evaluate(() => window.screenTester.visit("FullScreenVideoScreen"));
  const tryAgain = page.getByRole("button", { name: "تلاش مجدد" });
  await tryAgain.waitFor();
  await page.unroute("**/*.mp4");
  await tryAgain.tap();
  await expect.poll(() => place(page.locator("[data-route=FullScreenVideoScreen]"))).toBeGreaterThan(0);
});

test("whatever begins to sound pauses the others", async () => {
  const page = await openPage("/kit.html?group=video");
  const [first, second] = ["InlineVideoPlayer", "InlineVideoPlayer inPost"].map((name) => sample(page, name));
  await first!.getByRole("button", play).tap();
  await first!.getByRole("button", pause).waitFor();
  await second!.getByRole("button", play).tap();
  await second!.getByRole("button", pause).waitFor();
  await first!.getByRole("button", play).waitFor();
  // In a list of posts, one that is scrolled away pauses.
  await second!.evaluate((element) => {
    element.style.marginTop = "3000px";
  });
  await expect
    .poll(() => second!.locator("video").evaluate((video: HTMLVideoElement) => video.paused))
    .toBe(true);
});

test("a voice is recorded from the microphone and played back, also when the next one can't begin", async () => {
  const page = await openPage("/kit.html?sample=MicRecordingControl");
  await page.getByRole("button", { name: "ضبط صدا" }).tap();
  await page.getByText("0:02").waitFor();
  await page.getByRole("button", { name: "پایان ضبط" }).tap();
  await page.getByRole("status").filter({ hasText: ".mp3" }).waitFor();
  await page.evaluate(() => {
    navigator.mediaDevices.getUserMedia = () => Promise.reject(new DOMException("", "NotFoundError"));
  });
  await doubleTapEnd();
  await page.getByRole("button", { name: "ضبط صدا" }).tap();
  await page.getByText("خطایی رخ داد").waitFor();
  await page.getByRole("button", play).tap();
  await page.getByRole("button", pause).waitFor();
  await page.getByRole("button", play).waitFor();
});
