import { expect, it } from "vitest";
import { splitAtLinks } from "./split_at_links";

it.each([
  ["نشانی https://example.org/kelas است", "https://example.org/kelas"],
  ["به https://example.org/kelas/?id=5. منتظریم", "https://example.org/kelas/?id=5"],
  ["(https://example.org/کلاس)، همین", "https://example.org/کلاس"],
  ["https://example.org/ماه_(قمری)", "https://example.org/ماه_(قمری)"],
])("finds the address in %s", (text, address) => {
  const pieces = splitAtLinks(text);
  expect(pieces[1]).toBe(address);
  expect(pieces.join("")).toBe(text);
});
