import type { Browser, BrowserContext } from "playwright-core";
import type { BenchResult } from "./bench_result";

const runs = 15;
const mainPage = '[data-route="MainPage"][data-ready]';
const largestScripts = 160_000;

/** Opens an address and gives the milliseconds until the element was there and painted. */
async function timeToPicture(phone: BrowserContext, address: string, element: string): Promise<number> {
  const page = await phone.newPage();
  // The page tells it by itself: whoever asks it meanwhile holds it up.
  const drawn = page.waitForEvent("console", (message) => message.text().startsWith("drawn at "));
  // Without a function that has a name: what the compiler adds to those is missing in the page.
  await page.addInitScript((selector) => {
    new MutationObserver((_, observer) => {
      if (!document.querySelector(selector)) return;
      observer.disconnect();
      requestAnimationFrame(() => console.log(`drawn at ${performance.now()}`));
    }).observe(document, { subtree: true, childList: true, attributes: true });
  }, element);
  await page.goto(address, { waitUntil: "commit" });
  const time = Number((await drawn).text().replace("drawn at ", ""));
  await page.close();
  return time;
}

const median = (times: number[]): number => times.sort((a, b) => a - b)[times.length >> 1]!;

/** The bytes of all scripts that a fresh phone gets before the main page stands. */
async function scriptBytes(phone: BrowserContext): Promise<number> {
  const page = await phone.newPage();
  const sizes: Promise<number>[] = [];
  page.on("requestfinished", (request) => {
    if (request.resourceType() === "script") {
      sizes.push(request.sizes().then(({ responseBodySize }) => responseBodySize));
    }
  });
  await page.goto("/");
  await page.waitForSelector(mainPage);
  const sum = (await Promise.all(sizes)).reduce((all, size) => all + size, 0);
  await page.close();
  return sum;
}

/** How long the app, as users get it, takes to its main page, against an empty React page served the same way. */
export default async function benchStart(
  browser: Browser,
  appAddress: string,
  emptyAddress: string,
): Promise<BenchResult[]> {
  const openPhone = (baseURL: string) =>
    browser.newContext({ baseURL, viewport: { width: 360, height: 800 } });
  const first: number[] = [];
  const second: number[] = [];
  const firstEmpty: number[] = [];
  const secondEmpty: number[] = [];
  let bytes = 0;
  for (let run = 0; run < runs; run += 1) {
    const phone = await openPhone(appAddress);
    first.push(await timeToPicture(phone, "/", mainPage));
    // The first start goes on beside the main page: it copies databases and keeps the app for the next start.
    await phone.newPage().then(async (page) => {
      await page.goto("/");
      await page.evaluate(() => navigator.serviceWorker.ready);
      await page.waitForTimeout(1500);
      await page.close();
    });
    second.push(await timeToPicture(phone, "/", mainPage));
    await phone.close();

    const other = await openPhone(emptyAddress);
    firstEmpty.push(await timeToPicture(other, "/bench/empty.html", "[data-drawn]"));
    secondEmpty.push(await timeToPicture(other, "/bench/empty.html", "[data-drawn]"));
    await other.close();

    if (run === 0) {
      const fresh = await openPhone(appAddress);
      bytes = await scriptBytes(fresh);
      await fresh.close();
    }
  }
  return [
    { name: "second start / an empty page", ratio: median(second) / median(secondEmpty), limit: 1.3 },
    { name: "first start / an empty page", ratio: median(first) / median(firstEmpty), limit: 1.7 },
    { name: "scripts before the main page / 160 kB", ratio: bytes / largestScripts, limit: 1 },
  ];
}
