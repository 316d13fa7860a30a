import { writeFileSync } from "node:fs";
import { fileURLToPath } from "node:url";
import { chromium } from "playwright-core";
import { drawScene, scenes } from "../service/samples/banners/draw_scene";
import { chromiumPath } from "./browsers";

// Draws the banners of the sample home page anew: npx tsx scripts/make_banners.ts

const browser = await chromium.launch({ executablePath: chromiumPath() });
const page = await browser.newPage({ viewport: { width: 780, height: 290 } });
const session = await page.context().newCDPSession(page);
for (const [name, scene] of Object.entries(scenes)) {
  await page.setContent(`<style>body { margin: 0 }</style>${drawScene(scene)}`);
  await page.evaluate("document.fonts.ready");
  const { data } = await session.send("Page.captureScreenshot", {
    format: "webp",
    quality: 85,
    clip: { x: 0, y: 0, width: scene.width ?? 780, height: 290, scale: 1 },
  });
  writeFileSync(
    fileURLToPath(new URL(`../service/samples/banners/${name}.webp`, import.meta.url)),
    Buffer.from(data, "base64"),
  );
}
await browser.close();
