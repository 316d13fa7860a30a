import { fileURLToPath } from "node:url";
import { chromium } from "playwright-core";
import { chromiumPath } from "./browsers";

// Draws the app's icon for the home screens of phones, which take no SVG: npx tsx scripts/make_app_icons.ts

/** By its size. Only iPhones take the first one. */
const pictures = { 180: "home_screen_icon", 192: "app_icon_192", 512: "app_icon_512" };

const fileOf = (name: string) => fileURLToPath(new URL(`../assets/images/${name}`, import.meta.url));

const browser = await chromium.launch({ executablePath: chromiumPath() });
const page = await browser.newPage();
await page.goto(`file://${fileOf("app_icon.svg")}`);
for (const [size, name] of Object.entries(pictures)) {
  await page.setViewportSize({ width: Number(size), height: Number(size) });
  await page.screenshot({ path: fileOf(`${name}.png`) });
}
await browser.close();
