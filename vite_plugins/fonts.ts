import { mkdirSync, readFileSync, renameSync, statSync, writeFileSync } from "node:fs";
import { createRequire } from "node:module";
import { fileURLToPath } from "node:url";
import { convert } from "fontverter";
import subsetFont from "subset-font";
import type { Plugin } from "vite";

const styles = new URL("../src/ui/theme/fonts.css", import.meta.url);
const folder = new URL("../node_modules/.cache/fonts/", import.meta.url);

interface MadeFont {
  readonly name: string;
  readonly source: string;
  /** How far a line reaches above and below its letters' feet, in heights of the font. */
  readonly line: readonly [above: number, below: number];
  /** Only what Persian texts are written with, so that a first start waits for half as much. */
  readonly isSmall?: boolean;
}

const vazirmatn = "vazirmatn/misc/Farsi-Digits/fonts/webfonts/Vazirmatn-FD";
const nastaliq = "@fontsource/noto-nastaliq-urdu/files/noto-nastaliq-urdu-arabic";

const made: readonly MadeFont[] = [
  // Its own measures would put digits and words without a tail above the middle of their line.
  ...["Light", "Regular", "Bold"].flatMap((weight) => {
    const font = { source: `${vazirmatn}-${weight}.woff2`, line: [1.1, 0.44] as const };
    const whole = { ...font, name: `Vazirmatn-FD-${weight}` };
    // Only texts whose reader wants them so are light: a first start has none.
    return weight === "Light" ? whole : [whole, { ...font, name: `Persian-${weight}`, isSmall: true }];
  }),
  ...[400, 700].map((weight) => ({
    name: `Nastaliq-low-${weight}`,
    source: `${nastaliq}-${weight}-normal.woff2`,
    line: [1.6, 0.6] as const,
  })),
];

/** Makes the fonts that no package has as the app needs them. Safari takes their measures from the font alone. */
export function fonts(): Plugin {
  return {
    name: "fonts",
    async config() {
      mkdirSync(folder, { recursive: true });
      // One after the other: what unpacks them has one memory for all.
      for (const font of made) await makeFont(font);
    },
  };
}

async function makeFont({ name, source, line, isSmall }: MadeFont): Promise<void> {
  const file = new URL(`${name}.woff2`, folder);
  const found = createRequire(import.meta.url).resolve(source);
  const changes = [found, styles, fileURLToPath(import.meta.url)].map((path) => statSync(path).mtimeMs);
  if ((statSync(file, { throwIfNoEntry: false })?.mtimeMs ?? 0) > Math.max(...changes)) return;
  const whole = readFileSync(found);
  const font = isSmall
    ? await subsetFont(whole, readSigns(), { targetFormat: "truetype" })
    : await convert(whole, "truetype");
  setLine(font, line);
  // Other builds may be reading the file.
  const draft = new URL(`${file}.${process.pid}`);
  writeFileSync(draft, await convert(font, "woff2"));
  renameSync(draft, file);
}

/** Writes the measures where the browsers look for them: in two tables, of which each has its share of these. */
function setLine(font: Buffer, [above, below]: readonly [number, number]): void {
  const count = font.readUInt16BE(4);
  const tables = new Map(
    Array.from({ length: count }, (_, place) => {
      const entry = 12 + 16 * place;
      return [font.toString("latin1", entry, entry + 4), font.readUInt32BE(entry + 8)];
    }),
  );
  const height = font.readUInt16BE(tables.get("head")! + 18);
  for (const place of [tables.get("hhea")! + 4, tables.get("OS/2")! + 68]) {
    font.writeInt16BE(Math.round(above * height), place);
    font.writeInt16BE(-Math.round(below * height), place + 2);
  }
}

/** The styles say which signs the small fonts have, and take all others from the whole ones. */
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
