import { readdirSync, readFileSync } from "node:fs";
import { dirname, join, relative } from "node:path";
import { expect, test } from "vitest";

/** From the ground up: a layer knows those below it and none above. What is not here may know all. */
const layers = ["platform", "l10n", "dates", "core", "ui", "features"];

interface Import {
  readonly from: string;
  readonly to: string;
  /** Of types alone, which are gone when the app runs. */
  readonly ofTypes: boolean;
}

const files = readdirSync("src", { recursive: true, encoding: "utf8" })
  .filter((file) => /\.tsx?$/.test(file) && !/\.test\.tsx?$/.test(file))
  .map((file) => `src/${file}`);
const known = new Set(files.map((file) => file.replace(/\.tsx?$/, "")));

const imports: Import[] = files.flatMap((file) => {
  const from = file.replace(/\.tsx?$/, "");
  const source = readFileSync(file, "utf8");
  const found = source.matchAll(/^(?:import|export)\s(type\s)?[^;"]*?"(\.[^"]+)"|import\("(\.[^"]+)"\)/gm);
  return [...found].flatMap(([, type, still, later]) => {
    const path = relative(".", join(dirname(file), still ?? later!));
    const to = [path, `${path}/index`].find((name) => known.has(name));
    return to ? [{ from, to, ofTypes: type !== undefined }] : [];
  });
});

const layerOf = (file: string) => layers.indexOf(file.split("/")[1]!);
/** What other features may import of one. */
const doors = ["index", "start"];
const featureOf = (file: string) => file.match(/^src\/features\/([^/]+)\//)?.[1];

test("imports go down the house, and into another feature only through its doors", () => {
  const wrong = imports.filter(({ from, to }) => {
    const layer = layerOf(from);
    if (layer < 0) return false;
    const otherFeature = featureOf(to) !== featureOf(from) && featureOf(to) !== undefined;
    const isDoor = doors.some((door) => to === `src/features/${featureOf(to)}/${door}`);
    return layerOf(to) < 0 || layerOf(to) > layer || (otherFeature && !isDoor);
  });
  expect(wrong.map(({ from, to }) => `${from} → ${to}`)).toEqual([]);
});

test("no file is loaded by way of itself, be it at once or later", () => {
  const loads = imports.filter(({ ofTypes }) => !ofTypes);
  const done = new Set<string>();
  const circles: string[] = [];
  const follow = (file: string, path: readonly string[]): void => {
    if (path.includes(file)) circles.push([...path.slice(path.indexOf(file)), file].join(" → "));
    if (path.includes(file) || done.has(file)) return;
    for (const { from, to } of loads) if (from === file) follow(to, [...path, file]);
    done.add(file);
  };
  for (const { from } of loads) follow(from, []);
  expect(circles).toEqual([]);
});
