import { readFileSync, rmSync } from "node:fs";
import { createRequire } from "node:module";
import type { Plugin } from "vite";
import { firstIcons } from "../src/ui/controls/first_icons.ts";
import { type IconName, iconSources } from "../src/ui/controls/icon_sources.ts";
import { builtFile } from "./built_file.ts";

const iconsax = createRequire(import.meta.url)
  .resolve("iconsax")
  .replace(/index\.js$/, "");
/** Logos, each one shape in a single colour. */
const brands = createRequire(import.meta.url)
  .resolve("simple-icons")
  .replace(/[^/\\]+$/, "icons/");
const ownIcons = new URL("../assets/icons/", import.meta.url);

type Manifest = Record<string, { category: string }>;
type Category = Record<string, Record<string, string>>;

const readJson = <T>(file: string): T => JSON.parse(readFileSync(`${iconsax}${file}`, "utf8"));

/** Lines that are drawn alike become one: each element costs, in every icon on a screen. */
function joinLines(shapes: string): string {
  const joined = shapes.replace(
    /<path d="([^"]*)"( stroke="currentColor"[^>]*)><path d="(M[^"]*)"\2>/,
    '<path d="$1$3"$2>',
  );
  return joined === shapes ? shapes : joinLines(joined);
}

/** What each of these icons is drawn with, 24 by 24. */
function readShapes(names: readonly IconName[]): Partial<Record<IconName, string>> {
  const manifest = readJson<Manifest>("manifest.json");
  const categories = new Map<string, Category>();

  const readIcon = (source: string): string => {
    if (source.endsWith(".svg")) return readFileSync(new URL(source, ownIcons), "utf8");
    if (source.startsWith("brand:")) {
      const logo = readFileSync(`${brands}${source.replace("brand:", "")}.svg`, "utf8");
      return logo.replace(/<title>.*?<\/title>/, "").replace("<path", '<path fill="currentColor"');
    }
    const [name = "", style = "linear"] = source.split("/");
    const category = manifest[name]?.category;
    if (!category) throw new Error(`Iconsax has no icon "${name}"`);
    const icons = categories.get(category) ?? readJson<Category>(`data/${category}.json`);
    categories.set(category, icons);
    const icon = icons[name]?.[style];
    if (!icon) throw new Error(`Iconsax has no "${style}" form of the icon "${name}"`);
    return icon;
  };

  const drawings = names.map((name) => {
    const source: string = iconSources[name];
    const icon = readIcon(source.replace("mirrored:", ""));
    const shapes = icon
      .slice(icon.indexOf(">", icon.indexOf("<svg")) + 1, icon.lastIndexOf("</svg>"))
      // The set's clips cut nothing off: they are as large as the icon.
      .replaceAll(/ clip-path="[^"]*"|<defs>.*?<\/defs>/gs, "")
      .replaceAll(/"(white|black|#[0-9a-fA-F]{3,6})"/g, '"currentColor"')
      .replaceAll(/(\.\d\d)\d+/g, "$1")
      .replaceAll(/ stroke-miterlimit="[^"]*"(?=[^>]* stroke-linejoin)/g, "")
      .replaceAll(/\s+/g, " ")
      .replaceAll("> <", "><")
      .replaceAll(/<g>((?:(?!<\/?g).)*)<\/g>/g, "$1")
      .trim();
    const drawn = source.startsWith("mirrored:")
      ? `<g transform="matrix(-1 0 0 1 24 0)">${joinLines(shapes)}</g>`
      : joinLines(shapes);
    return [name, drawn];
  });
  return Object.fromEntries(drawings);
}

/** The icons that the main page doesn't begin with in one picture, as symbols by name. */
function buildIconSprite(): string {
  const names = (Object.keys(iconSources) as IconName[]).filter((name) => !firstIcons.includes(name));
  const symbols = Object.entries(readShapes(names)).map(
    ([name, shapes]) => `<symbol id="${name}" viewBox="0 0 24 24" fill="none">${shapes}</symbol>`,
  );
  return `<svg xmlns="http://www.w3.org/2000/svg">${symbols.join("\n")}</svg>\n`;
}

export const icons = (): Plugin[] => [
  {
    name: "first-icons",
    config: () => ({ define: { "import.meta.env.FIRST_ICONS": JSON.stringify(readShapes(firstIcons)) } }),
  },
  {
    ...builtFile({
      name: "icons.svg",
      variable: "ICONS_URL",
      mediaType: "image/svg+xml",
      make: buildIconSprite,
    }),
    /** The app's own icons came along with the other assets; they are in the sprite already. */
    writeBundle({ dir }) {
      rmSync(`${dir}/icons`, { recursive: true, force: true });
    },
  },
];
