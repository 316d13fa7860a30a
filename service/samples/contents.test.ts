import { expect, it } from "vitest";
import { createService } from "../service";
import { contents, portals } from "./contents";

it("has something in each category, and a category for each content", () => {
  const used = new Set(contents.flatMap(({ path }) => path));
  const all = (categories: typeof portals): typeof portals =>
    categories.flatMap((category) => [category, ...all(category.children)]);
  expect(all(portals).filter((category) => !used.has(category))).toEqual([]);
  expect(contents.filter(({ path }) => path.length < 2)).toEqual([]);
});

it("has every picture, sound, clip and document that the contents name", async () => {
  const service = createService();
  const paths = contents.flatMap(({ cover, blocks }) => [
    cover,
    ...blocks.flatMap(({ items }) => (Array.isArray(items) ? items.map(({ path }) => path) : [])),
  ]);
  const missing: string[] = [];
  for (const path of new Set(paths)) {
    const { ok } = await service.request(`/stand-in/${path}`, { method: "HEAD" });
    if (!ok) missing.push(path);
  }
  expect(missing).toEqual([]);
});
