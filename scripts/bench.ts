import benchAzan from "../bench/azan";
import benchCalendar from "../bench/calendar";
import benchContent from "../bench/content";
import benchDatabase from "../bench/database";
import benchDates from "../bench/dates";
import benchDhikr from "../bench/dhikr";
import benchDownloads from "../bench/downloads";
import benchList from "../bench/list";
import benchPrayerBooks from "../bench/prayer_books";
import benchPrayerTimes from "../bench/prayer_times";
import benchQuran from "../bench/quran";
import benchQuranLists from "../bench/quran_lists";
import benchSound from "../bench/sound";
import benchStart from "../bench/start";
import { chromiumPath, ensureChromium } from "./chromium";
import { mustRun } from "./run";
import { serveApp } from "./serve";

ensureChromium();
mustRun("npx", ["tsx", "data/build.ts"]);
mustRun("npx", ["vite", "build", "--logLevel", "warn"]);
mustRun("npx", ["vite", "build", "--logLevel", "warn", "--mode", "test"]);

const app = await serveApp("dist", 0);
const pages = await serveApp(".cache/test_build", 0);
// Its library slows some of JavaScript's own iterators down, so what runs in this process comes before it.
const dateResults = await benchDates();
const { chromium } = await import("playwright-core");
const browser = await chromium.launch({ executablePath: chromiumPath() });
const newPage = () => browser.newPage({ baseURL: pages.address, viewport: { width: 360, height: 800 } });

// One after the other, so that none takes time from another.
const results = [
  ...dateResults,
  ...benchPrayerTimes(),
  ...(await benchAzan(await newPage())),
  ...(await benchList(await newPage())),
  ...(await benchCalendar(await newPage())),
  ...(await benchContent(await newPage())),
  ...(await benchQuranLists(await newPage())),
  ...(await benchDatabase(await newPage())),
  ...(await benchQuran(await newPage())),
  ...(await benchPrayerBooks(await newPage())),
  ...(await benchDhikr(await newPage())),
  ...(await benchSound(await newPage())),
  ...(await benchDownloads(await newPage())),
  ...(await benchStart(browser, app.address, pages.address)),
];
for (const { name, ratio, limit } of results) {
  console.log(
    `${ratio <= limit ? "ok  " : "SLOW"} ${ratio.toFixed(2).padStart(7)}  (at most ${limit})  ${name}`,
  );
}
await browser.close();
await Promise.all([app.close(), pages.close()]);
process.exit(results.every(({ ratio, limit }) => ratio <= limit) ? 0 : 1);
