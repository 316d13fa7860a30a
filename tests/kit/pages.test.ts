import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { openPage, openPhone, swipe } from "../browser";

const right = { x: 300, y: 200 };
const left = { x: 60, y: 200 };
const button = (page: Page, name: string) => page.getByRole("button", { name });
/** The pages that it has come to rest on, in order. */
const settled = (page: Page) => page.getByRole("paragraph").textContent();

test.each([
  ["fa", "Pager", left, right],
  ["en", "Pager", right, left],
  ["fa", "EndlessPager", left, right],
])(
  "in %s a finger or a button turns a %s by one page, unless it is locked",
  async (language, sample, from, to) => {
    const page = await openPage(`/kit.html?sample=${sample}&language=${language}`);
    const lists = page.getByRole("list");
    await lists.waitFor();
    await swipe(page, from, to);
    await expect.poll(() => settled(page)).toBe("1");
    await button(page, "بعدی").tap();
    await expect.poll(() => settled(page)).toBe("1 2");
    await button(page, "صفحهٔ ۳۰۰").tap();
    await expect.poll(() => settled(page)).toBe("1 2 300");
    await swipe(page, to, from);
    await expect.poll(() => settled(page)).toBe("1 2 300 299");
    expect(await lists.getAttribute("aria-label")).toBe("صفحه 299");

    await page.getByRole("checkbox").check();
    await swipe(page, from, to);
    await button(page, "قبلی").tap();
    await expect.poll(() => settled(page)).toBe("1 2 300 299 298");
  },
);

test("a quick finger that crosses the whole screen turns one page, too", async () => {
  const page = await openPage("/kit.html?sample=EndlessPager");
  await page.getByRole("list").waitFor();
  for (const pages of ["1", "1 2", "1 2 3"]) {
    await swipe(page, { ...left, x: 20 }, { ...right, x: 340 });
    await expect.poll(() => settled(page)).toBe(pages);
  }
});

test.each(["tells", "doesn't tell"])(
  "an endless pager goes on in a browser that %s when it rests",
  async (way) => {
    const page = await (await openPhone()).newPage();
    // As Safari before iOS 26.2.
    if (way !== "tells") await page.addInitScript("delete window.onscrollend");
    await page.goto("/kit.html?sample=EndlessPager");
    expect(await page.evaluate(() => "onscrollend" in window)).toBe(way === "tells");
    await page.getByRole("list").waitFor();
    const turns = 15;
    for (let turn = 1; turn <= turns; turn++) {
      await swipe(page, right, left);
      await expect.poll(async () => (await settled(page))?.split(" ").at(-1)).toBe(String(-turn));
    }
  },
);

test("a far page that is chosen while a finger's turn still runs stays", async () => {
  const page = await openPage("/kit.html?sample=TabPages");
  const tab = page.getByRole("tab", { name: "کتاب" });
  await page.getByRole("list").first().waitFor();
  await swipe(page, left, right);
  await tab.dispatchEvent("click");
  // What the browser had still to scroll would have led back by now.
  await page.waitForTimeout(1000);
  expect(await tab.getAttribute("aria-selected")).toBe("true");
  await page.getByRole("list", { name: "کتاب" }).waitFor();
});

test.each([60, 200])("a pager keeps its page when the phone is turned %i ms after a finger", async (wait) => {
  const page = await openPage("/kit.html?sample=EndlessPager");
  await page.getByRole("list").waitFor();
  await swipe(page, left, right);
  await page.waitForTimeout(wait);
  await page.setViewportSize({ width: 800, height: 360 });
  await expect.poll(() => settled(page)).toBe("1");
  // What the browser had still to scroll would have led to other pages by now.
  await page.waitForTimeout(1000);
  expect(await settled(page)).toBe("1");
  await swipe(page, { ...left, x: 120 }, { ...right, x: 680 });
  await expect.poll(() => settled(page)).toBe("1 2");
});

test("a finger turns a pager whose height changes meanwhile", async () => {
  const page = await openPage("/kit.html?sample=EndlessPager");
  await page.getByRole("list").waitFor();
  // As when something above it folds, or the player opens below.
  await page.locator('[class*="pager"]').evaluate((pager) => {
    const { style } = pager.parentElement!;
    setInterval(() => {
      style.height = style.height === "350px" ? "300px" : "350px";
    }, 50);
  });
  for (const pages of ["1", "1 2", "1 2 3"]) {
    await swipe(page, left, right);
    await expect.poll(() => settled(page), { timeout: 2000 }).toBe(pages);
  }
});

test("a list in a tab stands where it was left", async () => {
  const page = await openPage("/kit.html?sample=TabPages");
  const list = page.getByRole("list");
  const firstRow = () =>
    list.evaluate((rows) => {
      const { top } = rows.parentElement!.getBoundingClientRect();
      const row = [...rows.children].find((each) => each.getBoundingClientRect().bottom > top)!;
      return [row.textContent, row.getBoundingClientRect().top];
    });
  await list.getByRole("listitem").first().waitFor();
  await list.evaluate((rows) => rows.parentElement!.scrollTo(0, 1000));
  await expect.poll(async () => (await firstRow())[0]).not.toBe("همه  1");
  await page.waitForTimeout(300);
  const place = await firstRow();
  for (const title of ["ویدئو", "همه", "کتاب", "همه"]) {
    await page.getByRole("tab", { name: title }).tap();
    await expect.poll(() => list.getAttribute("aria-label")).toBe(title);
  }
  await expect.poll(firstRow).toEqual(place);
});
