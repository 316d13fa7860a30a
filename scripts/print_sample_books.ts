import { readFileSync, writeFileSync } from "node:fs";
import { createRequire } from "node:module";
import { fileURLToPath } from "node:url";
import { chromium } from "playwright-core";
import { articleGroups, articles } from "../service/samples/articles";
import { chromiumPath } from "./browsers";

/** Prints the stand-in's small books, one for each group of its articles. Run it after these have changed. */
const fontFile = createRequire(import.meta.url).resolve(
  "@fontsource-variable/vazirmatn/files/vazirmatn-arabic-wght-normal.woff2",
);
const style = `
  @font-face { font-family: Vazirmatn; font-weight: 100 900; src: url(data:font/woff2;base64,${readFileSync(fontFile, "base64")}); }
  body { font: 13px/2 Vazirmatn, sans-serif; }
  h1 { margin-top: 40vh; text-align: center; }
  h2 { break-before: page; }
  table { border-collapse: collapse; margin: 1em 0; }
  th, td { border: 1px solid #ccc; padding: 2px 12px; }`;

const browser = await chromium.launch({ executablePath: chromiumPath() });
const page = await browser.newPage();
for (const { id, name } of articleGroups) {
  const chapters = articles
    .filter(({ group }) => group === id)
    .map(({ title, sections }) => {
      const texts = sections.map(({ heading, html }) => (heading ? `<h3>${heading}</h3>${html}` : html));
      return `<h2>${title}</h2>${texts.join("")}`;
    });
  await page.setContent(
    `<!doctype html><html lang="fa" dir="rtl"><title>${name}</title><style>${style}</style><h1>${name}</h1>${chapters.join("")}</html>`,
  );
  await page.evaluate(() => document.fonts.ready);
  const file = await page.pdf({
    format: "A5",
    margin: { top: "15mm", bottom: "15mm", left: "14mm", right: "14mm" },
  });
  writeFileSync(fileURLToPath(new URL(`../service/samples/books/${id}.pdf`, import.meta.url)), file);
}
await browser.close();
