import { describe, expect, it } from "vitest";
import { JsonRecord } from "../../../core/api/json_record";
import { readContentDetails } from "./content_details";

const read = (...items: unknown[]) => readContentDetails(new JsonRecord({ id: 1, items })).blocks;

describe("readContentDetails", () => {
  it("reads a record without anything in it", () => {
    expect(readContentDetails(new JsonRecord({}))).toEqual({
      title: "ترجمه نشده است",
      categories: [],
      blocks: [],
    });
  });

  it("skips what it doesn't know and what holds nothing, and keeps the rest in order", () => {
    const text = { type: "text", items: { description: "متن" } };
    const blocks = read(
      { items: [{ path: "/a" }] },
      { type: "map", items: [{ path: "/a" }] },
      { type: "image", items: [] },
      { type: "image", items: 3 },
      { type: "images", items: [{ name: "بدون نشانی" }, null, "a"] },
      { type: "title", items: { title: "   " } },
      { type: "text", items: {} },
      { type: "title", items: { title: "آغاز", data: 5 } },
      text,
      { type: "title", items: { title: "پایان", data: "5" } },
    );
    expect(blocks).toEqual([
      { type: "title", text: "آغاز", size: 30 },
      { type: "text", html: "متن" },
      { type: "title", text: "پایان", size: 16 },
    ]);
  });

  const [plain, small, large] = [
    "https://a.example/plain",
    "https://a.example/small",
    "https://a.example/large",
  ];
  it.each([
    ["image", {}, { 720: plain }],
    ["video", {}, { 1080: plain }],
    ["video", { path_480: small }, { 480: small }],
    ["audio", { path_128: small }, { 128: small, 320: plain }],
    ["audio", { path_320: large }, { 320: large }],
  ])("offers an %s with %o for download", (type, paths, expected) => {
    const [block] = read({ type, items: [{ path: plain, ...paths }] });
    if (!block || !("entries" in block)) throw new Error("No media");
    const [entry] = block.entries;
    const qualities = "qualities" in entry! ? entry.qualities : [];
    expect(Object.fromEntries(qualities.map(({ quality, link }) => [quality, link]))).toEqual(expected);
  });

  it("tells files by the code of their extension", () => {
    const codes = ["1", "2", "3", "7", undefined];
    const items = codes.map((extension) => ({ path: "/a", extension }));
    const [files, ...others] = read({ type: "files", items }, { type: "files", extension: 3, items });
    expect(others).toEqual([]);
    expect(files).toMatchObject({
      isGroup: true,
      entries: ["pdf", "doc", "html", "other", "other"].map((kind) => ({ kind, title: "بدون نام" })),
    });
  });
});
