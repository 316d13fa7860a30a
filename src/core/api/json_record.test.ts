import { expect, it } from "vitest";
import { JsonRecord } from "./json_record";

it("reads members of the expected type and nothing else", () => {
  const json = new JsonRecord({
    name: "نام",
    count: 1.5,
    id: "7",
    missing: null,
    items: [{ id: 1 }, null, 5, { id: "x" }, { id: 3 }],
  });
  expect(json.text("name")).toBe("نام");
  expect(json.real("count")).toBe(1.5);
  expect(json.integer("count")).toBeUndefined();
  expect(json.integer("id")).toBeUndefined();
  expect(json.has("missing")).toBe(false);
  expect(json.text("toString")).toBeUndefined();
  expect(json.record("name").record("deeper").text("x")).toBeUndefined();
  expect(json.records("items", (item) => item.integer("id"))).toEqual([1, 3]);
  expect(json.records("name", (item) => item.integer("id"))).toEqual([]);
});
