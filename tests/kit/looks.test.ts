import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { isInSight, openPage } from "../browser";

/** The width and height of the first element of a sample, and some of its computed styles. */
const measure = (page: Page, selector: string, ...names: string[]) =>
  page
    .locator(selector)
    .first()
    .evaluate((element, names) => {
      const { width, height } = element.getBoundingClientRect();
      const style = getComputedStyle(element);
      return [Math.round(width), Math.round(height), ...names.map((name) => style.getPropertyValue(name))];
    }, names);

test("controls have the sizes and colours of the design", async () => {
  const page = await openPage("/kit.html?group=controls");
  const sample = (name: string, inner = "button") => `[data-sample="${name}"] ${inner}`;
  expect(await measure(page, sample("GradientButton"), "border-radius", "font-size")).toEqual([
    316,
    50,
    "20px",
    "14px",
  ]);
  expect(await measure(page, sample("IconButton", "svg"), "color")).toEqual([30, 30, "rgb(159, 165, 194)"]);
  expect(await measure(page, sample("IconButton"))).toEqual([44, 44]);
  expect(await measure(page, sample("StackedCard", "div"), "border-radius")).toEqual([316, 75, "20px"]);
  expect(await measure(page, sample("TopBar", "header"))).toEqual([316, 55]);
  expect((await measure(page, sample("Banner", "h1"), "font-size", "font-weight")).slice(2)).toEqual([
    "16px",
    "700",
  ]);
  expect(await measure(page, sample("Badge", "span"), "background-color")).toEqual([
    22,
    22,
    "rgb(37, 219, 189)",
  ]);
  expect(await measure(page, sample("Chip"))).toEqual([expect.any(Number), 30]);
});

test("a finger hits each control on 44 px, however small it is drawn", async () => {
  const page = await openPage("/kit.html");
  await page.locator("[data-sample=LocationPicker] select").first().waitFor();
  const missed = await page
    // The bar of folders is lower by design.
    .locator("main :is(button, input, select, [role=tab]):not([data-sample=ChipPath] *)")
    .evaluateAll((controls) =>
      controls.flatMap((control) => {
        control.scrollIntoView({ block: "center", inline: "center", behavior: "instant" });
        const { x, y, width, height } = control.getBoundingClientRect();
        const target = control.closest("label") ?? control;
        const hits = (right: number, down: number) =>
          target.contains(document.elementFromPoint(x + width / 2 + right, y + height / 2 + down));
        const isMissed = !(hits(-21, 0) && hits(21, 0) && hits(0, -21) && hits(0, 21));
        return hits(0, 0) && isMissed
          ? [`${control.ariaLabel ?? control.textContent} ${width} x ${height}`]
          : [];
      }),
    );
  expect(missed).toEqual([]);
});

test("what spreads under a finger moves without the page", async () => {
  const page = await openPage("/kit.html?sample=IconButton");
  const session = await page.context().newCDPSession(page);
  await session.send("Performance.enable");
  const countStyles = async () => {
    const { metrics } = await session.send("Performance.getMetrics");
    return metrics.find(({ name }) => name === "RecalcStyleCount")!.value;
  };
  await page.waitForTimeout(500);
  const before = await countStyles();
  await page.getByRole("button").first().dispatchEvent("pointerdown", { button: 0 });
  await page.waitForTimeout(1000);
  // Once as it begins and ends, not for each of its frames.
  expect((await countStyles()) - before).toBeLessThan(10);
});

test("a code in a question stands on the line of the words around it", async () => {
  const page = await openPage("/kit.html?sample=Questions");
  const middles = await page
    .getByText("در پرسش")
    .first()
    .evaluate((words) => {
      const range = document.createRange();
      range.selectNodeContents(words.closest("p")!);
      return [...range.getClientRects()].map(({ y, height }) => y + height / 2);
    });
  expect(middles.length).toBeGreaterThan(1);
  expect(Math.max(...middles) - Math.min(...middles)).toBeLessThan(5);
});

test("a word of a copied verse is not torn at a sign that the page's own font lacks", async () => {
  const page = await openPage("/kit.html?sample=Questions");
  await page.evaluate(() => document.fonts.load("1em YekanBakh"));
  const measureSign = () =>
    page.evaluate(() => {
      const context = document.createElement("canvas").getContext("2d")!;
      context.font = getComputedStyle(document.body).font;
      return context.measureText("تحۡسبن").width - context.measureText("تحسبن").width;
    });
  // The font of the sign comes once it is needed.
  await expect.poll(measureSign).toBeLessThan(1);
});

test("dialogs have the sizes of the design, and the look changes without a reload", async () => {
  const page = await openPage("/kit.html?group=feedback");
  await page.getByRole("button", { name: "Delete", exact: true }).tap();
  const card = "[role=dialog]";
  await expect.poll(() => isInSight(page.locator(`${card} button`).first())).toBe(true);
  const [width, , radius, top, color] = await measure(
    page,
    card,
    "border-radius",
    "padding-top",
    "background-color",
  );
  expect([width, radius, top, color]).toEqual([300, "25px", "30px", "rgb(255, 255, 255)"]);
  expect(await measure(page, `${card} button`)).toEqual([123, 65]);
  const edges = await page.locator(card).evaluate((card) => {
    const outer = card.getBoundingClientRect();
    const button = card.querySelector("button")!.getBoundingClientRect();
    return [outer.right - button.right, outer.bottom - button.bottom].map(Math.round);
  });
  expect(edges).toEqual([20, 20]);
  await page.evaluate(() => {
    document.documentElement.dataset.look = "dark";
  });
  expect((await measure(page, card, "background-color")).at(-1)).toBe("rgb(29, 32, 38)");
});

test("a change of language turns the page and its direction icons, and keeps what was typed", async () => {
  const page = await openPage("/kit.html?group=controls");
  const bar = page.locator("[data-sample=SearchTopBar]");
  await bar.getByRole("button", { name: "جستجو" }).tap();
  await bar.getByRole("searchbox").fill("دعا");
  const facing = () =>
    bar
      .locator("svg")
      .first()
      .evaluate((icon) => new DOMMatrix(getComputedStyle(icon).transform).a);
  expect(await facing()).toBe(1);
  await page.getByRole("button", { name: "language" }).tap();
  await expect.poll(() => page.evaluate(() => document.documentElement.dir)).toBe("ltr");
  expect(await facing()).toBe(-1);
  expect(await bar.getByRole("button", { name: "Back" }).isVisible()).toBe(true);
  expect(await bar.getByRole("searchbox").inputValue()).toBe("دعا");
});
