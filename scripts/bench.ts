import type { Browser, Page } from "playwright-core";
import benchAzan from "../bench/azan";
import type { BenchResult } from "../bench/bench_result";
import benchCalendar from "../bench/calendar";
import benchCampaigns from "../bench/campaigns";
import benchContent from "../bench/content";
import benchConversations from "../bench/conversations";
import benchDatabase from "../bench/database";
import benchDates from "../bench/dates";
import benchDhikr from "../bench/dhikr";
import benchDoubts from "../bench/doubts";
import benchDownloads from "../bench/downloads";
import benchList from "../bench/list";
import benchNotes from "../bench/notes";
import benchOrganisations from "../bench/organisations";
import benchPrayerBooks from "../bench/prayer_books";
import benchPrayerTimes from "../bench/prayer_times";
import benchQuestions from "../bench/questions";
import benchQuran from "../bench/quran";
import benchQuranLists from "../bench/quran_lists";
import benchSound from "../bench/sound";
import benchStart from "../bench/start";
import benchTouch from "../bench/touch";
import { chromiumPath, ensureBrowsers } from "./browsers";
import { mustRun } from "./run";

/** What runs in this process. */
const inNode: Record<string, () => BenchResult[] | Promise<BenchResult[]>> = {
  dates: benchDates,
  prayer_times: benchPrayerTimes,
};

/** What runs in a page of the test build, each on a phone of its own. */
const inPage: Record<string, (page: Page) => Promise<BenchResult[]>> = {
  azan: benchAzan,
  list: benchList,
  calendar: benchCalendar,
  content: benchContent,
  quran_lists: benchQuranLists,
  database: benchDatabase,
  quran: benchQuran,
  prayer_books: benchPrayerBooks,
  questions: benchQuestions,
  campaigns: benchCampaigns,
  notes: benchNotes,
  conversations: benchConversations,
  organisations: benchOrganisations,
  dhikr: benchDhikr,
  doubts: benchDoubts,
  sound: benchSound,
  downloads: benchDownloads,
};

const asked = process.argv.slice(2);
const isAsked = (name: string) => asked.length === 0 || asked.includes(name);
const longest = 5 * 60_000;
let allHold = true;

async function measure(name: string, bench: () => BenchResult[] | Promise<BenchResult[]>): Promise<void> {
  if (!isAsked(name)) return;
  let timer: NodeJS.Timeout | undefined;
  const patience = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error("took too long")), longest);
  });
  try {
    for (const { name: title, ratio, limit } of await Promise.race([bench(), patience])) {
      const holds = ratio <= limit;
      allHold &&= holds;
      console.log(`${holds ? "ok  " : "SLOW"} ${ratio.toFixed(2).padStart(7)}  (at most ${limit})  ${title}`);
    }
  } catch (error) {
    allHold = false;
    console.log(`FAILED ${name}:`, error);
  } finally {
    clearTimeout(timer);
  }
}

ensureBrowsers(["chromium"]);
mustRun("npx", ["vite", "build", "--logLevel", "warn", "--mode", "trial"]);
mustRun("npx", ["vite", "build", "--logLevel", "warn", "--mode", "test"]);

// One after the other, so that none takes time from another. The browser's library and the stand-in's slow some of
// JavaScript's own iterators down, so what runs in this process comes before them.
for (const [name, bench] of Object.entries(inNode)) await measure(name, bench);

const { chromium } = await import("playwright-core");
const { serveApp } = await import("./serve");
const browser: Browser = await chromium.launch({ executablePath: chromiumPath() });
const app = await serveApp(".cache/trial_build", 0);
const pages = await serveApp(".cache/test_build", 0);
for (const [name, bench] of Object.entries(inPage)) {
  await measure(name, async () => {
    const page = await browser.newPage({ baseURL: pages.address, viewport: { width: 360, height: 800 } });
    try {
      return await bench(page);
    } finally {
      await page.close();
    }
  });
}
await measure("touch", () => benchTouch(browser, app.address));
await measure("start", () => benchStart(browser, app.address, pages.address));

await browser.close();
await Promise.all([app.close(), pages.close()]);
process.exit(allHold ? 0 : 1);
