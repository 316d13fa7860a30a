import { readFileSync, writeFileSync } from "node:fs";
import { fileURLToPath } from "node:url";
import { chromium } from "playwright-core";
import { build, type Rolldown } from "vite";
import { chromiumPath } from "./browsers";

// Draws the sample clips anew and keeps them in service/samples/clips/: npx tsx scripts/make_clips.ts

const inClips = (name: string) => fileURLToPath(new URL(`../service/samples/clips/${name}`, import.meta.url));
const [bundle] = [
  await build({
    configFile: false,
    logLevel: "warn",
    build: { write: false, lib: { entry: inClips("draw_clips.ts"), formats: ["es"], fileName: "clips" } },
  }),
].flat() as Rolldown.RolldownOutput[];
const font = readFileSync(
  new URL("../node_modules/vazirmatn/fonts/webfonts/Vazirmatn-Bold.woff2", import.meta.url),
);

const browser = await chromium.launch({ executablePath: chromiumPath() });
const page = await browser.newPage();
// Browsers encode only for pages that came safely.
await page.route("https://clips.invalid/**", (route) => {
  const { pathname } = new URL(route.request().url());
  if (pathname === "/clips.js") {
    return route.fulfill({ contentType: "text/javascript", body: bundle!.output[0].code });
  }
  return route.fulfill(pathname === "/font" ? { body: font } : { contentType: "text/html", body: "" });
});
await page.goto("https://clips.invalid/");
const files = (await page.evaluate(`(async () => {
  document.fonts.add(await new FontFace("Vazirmatn", "url(/font)", { weight: "700" }).load());
  return (await import("/clips.js")).encodeClips();
})()`)) as Record<string, number[]>;
for (const [name, bytes] of Object.entries(files)) writeFileSync(inClips(`${name}.mp4`), Buffer.from(bytes));
await browser.close();
