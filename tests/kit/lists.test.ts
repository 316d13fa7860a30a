import { expect, test } from "vitest";
import { isInSight, openPage } from "../browser";

test("a paged list asks for more near its end, keeps its rows after a failure and goes on with a retry", async () => {
  const page = await openPage("/kit.html?sample=PagedList");
  const list = page.getByRole("list");
  const scrollToEnd = () => list.evaluate((rows) => rows.parentElement!.scrollTo(0, rows.scrollHeight));
  const rowCount = async () => Number(await list.getByRole("listitem").last().getAttribute("aria-setsize"));
  await expect.poll(rowCount).toBe(10);
  await scrollToEnd();
  await page.getByRole("alert").waitFor();
  expect(await rowCount()).toBe(10);
  // Without scrolling to it, which asks again by itself.
  await page.getByRole("button", { name: "تلاش مجدد" }).dispatchEvent("click");
  await expect.poll(rowCount).toBe(20);
  await scrollToEnd();
  await expect.poll(rowCount).toBe(30);
  await scrollToEnd();
  await page.waitForTimeout(1000);
  expect(await page.getByRole("status").count()).toBe(0);
});

test("a list keeps only the rows in view and names each one's place", async () => {
  const page = await openPage("/kit.html?sample=List");
  const rows = page.getByRole("list").getByRole("listitem");
  await rows.first().waitFor();
  await page.getByRole("list").evaluate((list) => list.parentElement!.scrollTo(0, list.scrollHeight / 2));
  await expect
    .poll(async () => Number(await rows.first().getAttribute("aria-posinset")))
    .toBeGreaterThan(4000);
  expect(await rows.count()).toBeLessThan(40);
});

test.each(["برگه", "پنجره"])(
  "a long list in an overlay (%s) stays virtual and moves under the finger",
  async (name) => {
    const page = await openPage("/kit.html?sample=ListInOverlays");
    await page.getByRole("button", { name, exact: true }).tap();
    const rows = page.getByRole("dialog").getByRole("listitem");
    await rows.first().waitFor();
    // What opens takes no finger before it stands.
    await expect.poll(() => isInSight(rows.first())).toBe(true);
    const finger = await page.context().newCDPSession(page);
    const place = async () => Number(await rows.last().getAttribute("aria-posinset"));
    const first = await place();
    await finger.send("Input.synthesizeScrollGesture", { x: 180, y: 650, yDistance: -500, speed: 3000 });
    await finger.send("Input.synthesizeScrollGesture", { x: 180, y: 650, yDistance: -500, speed: 3000 });
    await expect.poll(place).toBeGreaterThan(first);
    expect(await rows.count()).toBeLessThan(40);
  },
);

test("the list of a sheet opens at the item that was asked for", async () => {
  const page = await openPage("/kit.html?sample=ListInOverlays");
  await page.getByRole("button", { name: "برگه از میانه" }).tap();
  const row = page.getByRole("dialog").locator("[aria-posinset='1000']");
  await expect.poll(async () => Math.round((await row.boundingBox())?.y ?? -1)).toBe(60);
});

test("a long press begins a selection, and going back ends it before it closes the screen", async () => {
  const page = await openPage("/kit.html?sample=Selection");
  const row = page.getByRole("list").getByRole("button").first();
  // What a phone's browser sends for a long press as well.
  await row.dispatchEvent("contextmenu");
  await page.getByRole("switch", { checked: true }).waitFor();
  await page.getByRole("button", { name: "انتخاب همه" }).tap();
  await expect.poll(() => page.getByRole("switch", { checked: false }).count()).toBe(0);
  await page.goBack();
  await page.getByRole("button", { name: "انتخاب همه" }).waitFor({ state: "hidden" });
  expect(await row.isVisible()).toBe(true);
});

test("a list in another order begins at its start, wherever the user was", async () => {
  const page = await openPage("/kit.html?sample=SortedList");
  const list = page.getByRole("list", { name: "نامه‌ها" });
  await list.getByRole("listitem").first().waitFor();
  const scrollTop = () => list.evaluate((rows) => rows.parentElement!.scrollTop);
  await list.evaluate((rows) => rows.parentElement!.scrollTo(0, 500));
  await expect.poll(scrollTop).toBeGreaterThan(400);
  await page.getByRole("button", { name: "برگزیده" }).tap();
  await list.getByText("نامه برگزیده 25").waitFor();
  await expect.poll(scrollTop).toBe(0);
});

test("pulling a list down loads it again", async () => {
  const page = await openPage("/kit.html?sample=PagedList");
  const list = page.getByRole("list");
  await list.getByRole("listitem").first().waitFor();
  const session = await page.context().newCDPSession(page);
  const touch = (type: "touchStart" | "touchMove" | "touchEnd", y?: number) =>
    session.send("Input.dispatchTouchEvent", { type, touchPoints: y === undefined ? [] : [{ x: 180, y }] });
  await touch("touchStart", 100);
  for (let y = 110; y <= 300; y += 10) await touch("touchMove", y);
  await touch("touchEnd");
  const disc = page.getByRole("button", { name: "بروزرسانی" });
  await expect.poll(() => disc.getAttribute("data-phase")).toBe("busy");
  await expect.poll(() => disc.getAttribute("data-phase")).toBe("released");
});

test("a grid of seven shows three columns from the reading start", async () => {
  const page = await openPage("/kit.html?sample=PagedGrid");
  const cards = page.getByRole("list").getByRole("button");
  await cards.nth(6).waitFor();
  const boxes = await Promise.all([0, 1, 2, 3].map((card) => cards.nth(card).boundingBox()));
  const [first, second, third, fourth] = boxes.map((box) => ({
    x: Math.round(box!.x),
    y: Math.round(box!.y),
  }));
  expect([first!.y, second!.y]).toEqual([third!.y, third!.y]);
  expect(first!.x).toBeGreaterThan(second!.x);
  expect(fourth!.x).toBe(first!.x);
});

test("a group that opens at the lower edge comes into view", async () => {
  const page = await openPage("/kit.html?group=lists");
  const heading = page.getByRole("button", { name: "دعاها" });
  await heading.evaluate((element) => element.scrollIntoView({ block: "end" }));
  await heading.tap();
  const isInView = () =>
    heading.evaluate((element) => {
      const { top, bottom, height } = element.closest("section")!.getBoundingClientRect();
      return height > 200 && top >= 0 && bottom <= innerHeight;
    });
  await expect.poll(isInView).toBe(true);
});
