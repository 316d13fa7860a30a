import { expect, test } from "vitest";
import { openPage } from "../browser";

test("a picture keeps its place while it loads, and one from a foreign scheme is never asked for", async () => {
  const page = await openPage("/kit.html?sample=Picture");
  const pictures = page.locator("img");
  await expect.poll(() => page.locator("[data-loaded]").count()).toBe(4);
  const addresses = await pictures.evaluateAll((all) =>
    all.map((picture) => (picture as HTMLImageElement).src),
  );
  expect(addresses.filter((address) => address.startsWith("javascript:"))).toEqual([]);
});

test("a tapped picture opens over the whole screen, the others are a key away, and back closes it", async () => {
  const page = await openPage("/kit.html?group=media", { viewport: { width: 800, height: 360 } });
  await page.locator("[data-sample=PictureGrid]").getByRole("button").nth(2).tap();
  const shown = page.getByRole("dialog").getByRole("img", { name: /^تصویر/ });
  await expect.poll(() => shown.getAttribute("alt")).toBe("تصویر 3 / 5");
  await page.keyboard.press("ArrowLeft");
  await expect.poll(() => shown.getAttribute("alt")).toBe("تصویر 4 / 5");
  await expect.poll(() => page.getByRole("dialog").boundingBox()).toMatchObject({ x: 0, width: 800 });
  // What is no larger than the picture can have a ground that only shows through it.
  await expect.poll(() => shown.boundingBox()).toEqual({ x: 160, y: 0, width: 480, height: 360 });
  await page.goBack();
  await expect.poll(() => page.getByRole("dialog").count()).toBe(0);
});

test("the carousel turns by itself after four seconds, its dot follows, and then it rests", async () => {
  const page = await openPage("/kit.html?sample=Carousel");
  const selected = () =>
    page
      .locator("section > [aria-hidden] > span")
      .evaluateAll((dots) => dots.findIndex((dot) => "selected" in (dot as HTMLElement).dataset));
  await expect.poll(selected).toBe(0);
  await page.waitForTimeout(3000);
  expect(await selected()).toBe(0);
  await expect.poll(selected, { timeout: 4000 }).toBe(1);

  // Whatever still moves a second later takes the phone's processor and battery all day.
  await page.waitForTimeout(1000);
  const session = await page.context().newCDPSession(page);
  await session.send("Performance.enable");
  const countDrawings = async () => {
    const { metrics } = await session.send("Performance.getMetrics");
    return metrics.find(({ name }) => name === "RecalcStyleCount")!.value;
  };
  const before = await countDrawings();
  await page.waitForTimeout(1500);
  expect((await countDrawings()) - before).toBeLessThan(10);
});

test.each([
  ["fa", "right"],
  ["en", "left"],
])("in %s a progress bar fills from the %s and never vanishes", async (language, side) => {
  const page = await openPage(`/kit.html?sample=ProgressBar&language=${language}`);
  const nothing = page.getByRole("progressbar").first();
  const [track, done] = [await nothing.boundingBox(), await nothing.locator("div").boundingBox()];
  expect(done!.width).toBe(15);
  expect(done!.x).toBeCloseTo(side === "left" ? track!.x : track!.x + track!.width - 15, 0);
});
