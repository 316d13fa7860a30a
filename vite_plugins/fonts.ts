import { mkdirSync, readFileSync, renameSync, writeFileSync } from "node:fs";
import { createRequire } from "node:module";
import subsetFont from "subset-font";
import type { Plugin } from "vite";

const source = createRequire(import.meta.url).resolve(
  "vazirmatn/misc/Farsi-Digits/fonts/webfonts/Vazirmatn-FD-Regular.woff2",
);
const styles = new URL("../src/ui/theme/fonts.css", import.meta.url);
const folder = new URL("../node_modules/.cache/fonts/", import.meta.url);

/**
 * Cuts the app's font down to what Persian texts are written with, so that a first start waits for half as much.
 * The styles say which signs these are, and take all others from the whole font.
 */
export function fonts(): Plugin {
  return {
    name: "fonts",
    async config() {
      mkdirSync(folder, { recursive: true });
      const signs = readSigns();
      await Promise.all(
        ["Regular", "Bold"].map(async (weight) => {
          const font = readFileSync(source.replace("Regular", weight));
          const file = new URL(`Persian-${weight}.woff2`, folder);
          // Other builds may be reading the file.
          const draft = new URL(`${file}.${process.pid}`);
          writeFileSync(draft, await subsetFont(font, signs, { targetFormat: "woff2" }));
          renameSync(draft, file);
        }),
      );
    },
  };
}

function readSigns(): string {
  const range = /unicode-range: ([^;]+);/.exec(readFileSync(styles, "utf8"))?.[1];
  if (!range) throw new Error("The styles don't say which signs the small font has");
  return range
    .split(",")
    .flatMap((part) => {
      const [first = 0, last = first] = part
        .trim()
        .slice(2)
        .split("-")
        .map((code) => Number.parseInt(code, 16));
      return Array.from({ length: last - first + 1 }, (_, place) => String.fromCodePoint(first + place));
    })
    .join("");
}
