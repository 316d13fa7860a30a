import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import type { Locator, Page } from "playwright-core";
import { expect, test } from "vitest";
import { serveApp } from "../scripts/serve";
import { firstRequests } from "../src/features/home/first_requests";
import { openPhone, swipe } from "./browser";
import { askForCode, enterCode, signIn, startApp } from "./start_app";

const mainPage = (page: Page) => page.locator('[data-route="MainPage"]');
const pins = (page: Page) => mainPage(page).locator("section", { hasText: "پین شده" }).getByRole("listitem");
const goBack = (page: Page) => page.evaluate(() => history.back());
const expectTab = (page: Page, name: string) =>
  expect.poll(() => page.getByRole("button", { name }).getAttribute("aria-current")).toBe("page");

test("a first start asks once for what it shows, before the scripts have come", async () => {
  const page = await (await openPhone({ serviceWorkers: "block" })).newPage();
  const asked: string[] = [];
  page.on("request", (request) => asked.push(request.url()));
  await page.goto("/");
  await pins(page).first().waitFor({ state: "attached" });
  const places = firstRequests.map((path) =>
    asked.flatMap((url, place) => (url.endsWith(path) ? [place] : [])),
  );
  expect(places).toEqual(firstRequests.map(() => [expect.any(Number)]));
});

test("a second start without a network shows the page as it was, pictures included", async () => {
  const page = await startApp();
  await page.evaluate(() => navigator.serviceWorker.ready);
  await mainPage(page).getByRole("heading", { name: "دنیای کودکان" }).waitFor();
  const sections = await mainPage(page).getByRole("heading", { level: 2 }).allInnerTexts();

  await page.context().setOffline(true);
  await page.reload();
  // It passes, and leaves the page free to be tapped.
  await page.getByText("اتصال اینترنت برقرار نیست").waitFor({ state: "attached" });
  await expect
    .poll(() => mainPage(page).getByRole("heading", { level: 2 }).allInnerTexts())
    .toEqual(sections);
  const banner = mainPage(page).getByRole("region", { name: "پیشنهادها" }).locator("img").first();
  await expect
    .poll(() => banner.evaluate((image: HTMLImageElement) => image.naturalWidth))
    .toBeGreaterThan(0);
  expect(await page.getByRole("button", { name: "انجام شد" }).count()).toBe(0);

  // Never seen before, it is not on the phone. It comes with the connection.
  const lastBanner = mainPage(page).getByRole("button", { name: "اوقات شرعی" }).last();
  await lastBanner.scrollIntoViewIfNeeded();
  await expect.poll(() => lastBanner.locator("img").count()).toBe(0);
  await page.context().setOffline(false);
  await expect
    .poll(() => lastBanner.locator("img").evaluate((image: HTMLImageElement) => image.naturalWidth))
    .toBeGreaterThan(0);
});

test.each([
  ["may be read", { "access-control-allow-origin": "*" }, 200],
  ["may not be read", {}, undefined],
])("a picture of another host that %s comes back after it has failed", async (_, headers, keptStatus) => {
  const picture = '<svg xmlns="http://www.w3.org/2000/svg" width="8" height="8"><path d="M0 0h8v8"/></svg>';
  let asked = 0;
  const host = createServer((_, response) => {
    asked += 1;
    // The second time, a page comes in its place.
    const isWell = asked > 2;
    const media = { "content-type": isWell ? "image/svg+xml" : "text/html", "cache-control": "no-store" };
    response.writeHead(asked > 1 ? 200 : 503, { ...media, ...headers }).end(isWell ? picture : "");
  });
  await new Promise<void>((resolve) => host.listen(0, "127.0.0.1", resolve));
  // The app takes pictures by https alone, which this host can't do.
  const app = await serveApp(".cache/test_build", 0, (answer) => async (request) => {
    const { body, status, headers } = await answer(request);
    const others = [...headers].filter(([name]) => name !== "content-security-policy");
    return new Response(body, { status, headers: others });
  });
  try {
    const page = await startApp({ bypassCSP: true, baseURL: app.address });
    await page.evaluate(() => navigator.serviceWorker.ready);
    await page.reload();
    const address = `http://127.0.0.1:${(host.address() as AddressInfo).port}/picture.svg`;
    const loadWidth = () =>
      page.evaluate(async (src) => {
        const image = Object.assign(new Image(), { src });
        await image.decode().catch(() => {});
        return image.naturalWidth;
      }, address);
    expect([await loadWidth(), await loadWidth(), await loadWidth()]).toEqual([0, expect.anything(), 8]);
    const readStatus = () => page.evaluate(async (src) => (await caches.match(src))?.status, address);
    await expect.poll(readStatus).toBe(keptStatus);
  } finally {
    host.close();
    await app.close();
  }
});

test("the picture for the next start is one of the first tab, also when it is taken on another", async () => {
  const page = await startApp();
  await pins(page).first().waitFor();
  await askForCode(page);
  await page.evaluate(() => caches.delete("first-picture"));
  // The main page is freshened for who has signed in, and lies behind his profile.
  await enterCode(page);
  const selectedTabs = () =>
    page.evaluate(async () => {
      const kept = await caches.match("/first-picture");
      const markup = kept ? (await kept.json()).markup : "";
      const { body } = new DOMParser().parseFromString(markup, "text/html");
      return [...body.querySelectorAll("[aria-current]")].map((tab) => tab.textContent);
    });
  await expect.poll(selectedTabs, { timeout: 5000 }).toEqual(["صفحه اصلی"]);
});

test("an app is pinned by a long press and taken away in the editor", async () => {
  const page = await startApp({ serviceWorkers: "block" });
  await signIn(page);
  await mainPage(page).getByRole("button", { name: "مفاتیح‌الجنان" }).click({ button: "right" });
  // A browser keeps no shortcuts, which only an installed app's menu offers.
  await expect.poll(() => page.getByRole("menuitem").allInnerTexts()).toEqual(["پین کردن منو"]);
  await page.getByRole("menuitem").tap();
  await pins(page).filter({ hasText: "مفاتیح‌الجنان" }).waitFor();

  await page.getByRole("button", { name: "ویرایش لیست" }).tap();
  const editor = page.locator('[data-route="PinEditorScreen"]');
  const row = editor.getByRole("list").first();
  await row.getByRole("button", { name: "تقویم" }).tap();
  await expect.poll(() => row.getByRole("button", { name: "تقویم" }).count()).toBe(0);

  await goBack(page);
  const order = ["قرآن کریم", "ادعیه و زیارات", "ذکرشمار", "مفاتیح‌الجنان"];
  await expect.poll(() => pins(page).allInnerTexts()).toEqual(order);
  await page.reload();
  await expect.poll(() => pins(page).allInnerTexts()).toEqual(order);
});

test("pins are taken away one after the other, however long the service takes", async () => {
  const page = await startApp({ serviceWorkers: "block" });
  await signIn(page);
  await page.getByRole("button", { name: "ویرایش لیست" }).tap();
  const row = page.locator('[data-route="PinEditorScreen"]').getByRole("list").first();
  const second = row.getByRole("button").nth(1);
  await page.route(/unpin|pin/i, async (route) => {
    await new Promise((resolve) => setTimeout(resolve, 600));
    await route.continue();
  });
  const { x, y } = (await second.boundingBox())!;
  const count = await row.getByRole("button").count();
  for (const taken of [1, 2]) {
    // At once, as a user does who sees the row move up.
    await page.touchscreen.tap(x + 20, y + 20);
    await expect.poll(() => row.getByRole("button").count(), { interval: 10 }).toBe(count - taken);
  }
});

test("who goes back while the menu's file is on its way has left it", async () => {
  const page = await startApp({ serviceWorkers: "block" });
  const arrivals: Array<() => void> = [];
  await page.route(/show_side_menu/, (route) => arrivals.push(() => void route.continue()));
  await page.getByRole("button", { name: "منو" }).tap();
  const loading = page.getByRole("alertdialog", { name: "در حال بارگذاری..." });
  await loading.waitFor();
  await page.goBack();
  await loading.waitFor({ state: "detached" });
  const arrived = page.waitForEvent("requestfinished", (request) => request.url().includes("show_side_menu"));
  arrivals.shift()!();
  await arrived;
  await page.waitForTimeout(300);
  expect(await page.getByRole("button", { name: "دربارهٔ ما" }).count()).toBe(0);
  await page.getByRole("button", { name: "منو" }).tap();
  await page.getByRole("button", { name: "دربارهٔ ما" }).waitFor();
});

test("back leads to the first tab, warns and leaves, and no phone's own button passes by any of it", async () => {
  const page = await startApp({ serviceWorkers: "block" });
  const devTools = await page.context().newCDPSession(page);
  const told: unknown[] = [];
  devTools.on("Audits.issueAdded", ({ issue }) => told.push(issue.details.genericIssueDetails?.errorType));
  await devTools.send("Audits.enable");
  await page.getByRole("button", { name: "ذره‌بین" }).tap();
  await expectTab(page, "ذره‌بین");
  await page.goBack();
  await expectTab(page, "صفحه اصلی");
  // The browser's history follows the screens a moment later.
  await page.waitForTimeout(1000);
  await page.goBack();
  await page.getByRole("status").filter({ hasText: "برای خروج" }).waitFor();
  // Chrome says so when its button will pass by an entry that was made without a tap.
  expect(told).not.toContain("NavigationEntryMarkedSkippable");
  await page.goBack();
  await expect.poll(() => page.url()).toBe("about:blank");
});

test("a finger turns to the tab beside, but not where it moves a row", async () => {
  const page = await startApp({ serviceWorkers: "block" });
  const swipeOver = async (part: Locator, start: number, end: number) => {
    // Once it rests and nothing lies over it.
    await part.tap({ trial: true });
    const { y, height } = (await part.boundingBox())!;
    await swipe(page, { x: start, y: y + height / 2 }, { x: end, y: y + height / 2 });
  };
  await swipeOver(page.getByRole("heading", { name: "پین شده" }), 60, 300);
  await expectTab(page, "ذره‌بین");
  await swipeOver(page.getByRole("button", { name: "ویدئو", exact: true }), 60, 300);
  // Without an account there are no favourites between them.
  await swipeOver(page.getByRole("button", { name: "چرا ماه قمری گاهی ۲۹ روز است؟" }), 60, 300);
  await expectTab(page, "پروفایل");
  const signInButton = page.getByRole("button", { name: "ورود به حساب" });
  // So an iPhone tells of a finger that goes back from its edge.
  await swipeOver(signInButton, 1, -200);
  await swipeOver(signInButton, 300, 60);
  await expectTab(page, "ذره‌بین");
});
