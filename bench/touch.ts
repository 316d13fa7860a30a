import type { Browser, CDPSession, Locator, Page } from "playwright-core";
import type { BenchResult } from "./bench_result";
import { median } from "./median";

/** How many times slower than this machine's a cheap phone's processor is. */
const slowness = 4;
const rounds = 3;

const apps = [
  "قرآن کریم",
  "ادعیه و زیارات",
  "مفاتیح‌الجنان",
  "صحیفهٔ سجادیه",
  "اعمال روز",
  "ذکرشمار",
  "تقویم",
  "کتابخانه",
  "پرسش و پاسخ",
  "نهج‌البلاغه",
];

declare global {
  interface Window {
    /** When a finger was last lifted, and how long it has waited at most until the page showed an answer. */
    finger: { lifted: number; longestWait: number };
  }
}

interface Phone {
  page: Page;
  session: CDPSession;
}

async function openPhone(browser: Browser, baseURL: string): Promise<Phone> {
  const phone = await browser.newContext({
    baseURL,
    viewport: { width: 360, height: 800 },
    hasTouch: true,
    permissions: ["notifications"],
  });
  const page = await phone.newPage();
  await page.addInitScript(() => {
    window.finger = { lifted: 0, longestWait: 0 };
    addEventListener("pointerup", ({ timeStamp }) => (window.finger.lifted = timeStamp), { capture: true });
    const options = { type: "event", durationThreshold: 16 };
    new PerformanceObserver((list) => {
      for (const { duration } of list.getEntries()) {
        window.finger.longestWait = Math.max(window.finger.longestWait, duration);
      }
    }).observe(options);
  });
  return { page, session: await phone.newCDPSession(page) };
}

/** Holds only until the phone opens another address. */
const slowDown = ({ session }: Phone) => session.send("Emulation.setCPUThrottlingRate", { rate: slowness });

/** As a finger does, which lies there for a moment. */
async function tap({ page, session }: Phone, element: Locator): Promise<void> {
  const { x, y, width, height } = (await element.boundingBox())!;
  const finger = { x: x + width / 2, y: y + height / 2 };
  await session.send("Input.dispatchTouchEvent", { type: "touchStart", touchPoints: [finger] });
  await page.waitForTimeout(60);
  await session.send("Input.dispatchTouchEvent", { type: "touchEnd", touchPoints: [] });
}

/** Milliseconds from a tap until the page first looks different. */
async function timeAnswer(phone: Phone, element: Locator): Promise<number> {
  const { page } = phone;
  await element.scrollIntoViewIfNeeded();
  await page.waitForTimeout(500);
  await page.evaluate(() => {
    window.finger.longestWait = 0;
  });
  await tap(phone, element);
  await page.waitForTimeout(1000);
  // Shorter ones aren't told.
  return Math.max(16, await page.evaluate(() => window.finger.longestWait));
}

/** Milliseconds from the next tap until a screen stands over the main page, with what it had to load. */
const timeScreen = (page: Page): Promise<number> =>
  page.evaluate(async () => {
    for (;;) {
      await new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
      const screen = document.querySelector("[data-route][data-ready]:not(:first-child)");
      const waits = [...(screen?.querySelectorAll("[role=status]") ?? [])].some((status) =>
        `${status.ariaLabel} ${status.textContent}`.includes("در حال بارگذاری"),
      );
      if (screen && !waits) return performance.now() - window.finger.lifted;
    }
  });

async function returnToMainPage(page: Page): Promise<void> {
  while ((await page.locator("[data-route]").count()) > 1) {
    await page.evaluate(() => history.back());
    await page.waitForTimeout(500);
  }
}

const button = (place: Page | Locator, name: string | RegExp) =>
  place.getByRole("button", { name, exact: true }).first();

/** What a finger waits for on a cheap phone, against what people take for quick. */
export default async function benchTouch(browser: Browser, address: string): Promise<BenchResult[]> {
  const phone = await openPhone(browser, address);
  const { page } = phone;
  const answers = new Map<string, number[]>();
  const screens = new Map<string, number[]>();
  const note = (times: Map<string, number[]>, name: string, time: number) =>
    times.set(name, [...(times.get(name) ?? []), time]);

  for (let round = 0; round < rounds; round += 1) {
    await page.goto("/");
    if (round === 0) await button(page, "انجام شد").tap();
    // What the main page brings along for later takes its time.
    await page.waitForTimeout(3000);
    await slowDown(phone);
    for (const app of apps) {
      const standing = timeScreen(page);
      note(answers, app, await timeAnswer(phone, button(page.getByRole("listitem"), app)));
      note(screens, app, await standing);
      if (app === "کتابخانه") note(answers, "tab", await timeAnswer(phone, page.getByRole("tab").nth(1)));
      if (app === "قرآن کریم") {
        await button(page, /متن کامل/).tap();
        note(answers, "select", await timeAnswer(phone, page.getByRole("combobox").first()));
        await page.keyboard.press("Escape");
        note(answers, "star", await timeAnswer(phone, button(page, "علاقه‌مندی")));
        note(answers, "sura", await timeAnswer(phone, button(page, /سوره فاتحه/)));
      }
      await returnToMainPage(page);
    }
  }
  await page.context().close();
  const slowest = (times: Map<string, number[]>) => Math.max(...[...times.values()].map(median));
  return [
    {
      name: "slowest answer to a tap / 0.2 s",
      ratio: slowest(answers) / 200,
      limit: 1,
    },
    {
      name: "slowest app from the tap until its screen stands / 1 s",
      ratio: slowest(screens) / 1000,
      limit: 1,
    },
  ];
}
