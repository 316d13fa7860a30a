import { expect, it } from "vitest";
import { inkOn } from "./ink_on";

it.each([
  [["var(--teal-gradient)"], "var(--dark-ink)"],
  [["var(--red-gradient)"], "white"],
  [["#1dc2be", "#0fd9b2"], "var(--dark-ink)"],
  [["#7f4cff", "#6b77ec"], "white"],
  [["#ffffff"], "var(--dark-ink)"],
])("a text can be read on %s", (fill, ink) => {
  expect(inkOn(...fill)).toBe(ink);
});
