import { fileURLToPath } from "node:url";
import { chromium } from "playwright-core";
import { chromiumPath } from "./browsers";

// Draws the app's icon for the home screen of iPhones, which take no SVG: npx tsx scripts/make_home_screen_icon.ts

const fileOf = (name: string) => fileURLToPath(new URL(`../assets/images/${name}`, import.meta.url));

const browser = await chromium.launch({ executablePath: chromiumPath() });
const page = await browser.newPage({ viewport: { width: 180, height: 180 } });
await page.goto(`file://${fileOf("app_icon.svg")}`);
await page.screenshot({ path: fileOf("home_screen_icon.png") });
await browser.close();
