import { expect, it } from "vitest";
import { cleanLandline } from "./contact";

it.each([
  ["021-87654321", "02187654321"],
  ["(۰۲۱) ۸۷۶۵ ۴۳۲۱", "02187654321"],
  ["+98 21 8765 4321", "02187654321"],
  ["0098 (0)21 8765 4321", "02187654321"],
  ["87654321", "87654321"],
  ["021-87654321 - 021-87654322", "021-87654321 - 021-87654322"],
  ["null", ""],
])("takes the landline %j for %j", (text, number) => {
  expect(cleanLandline(text)).toBe(number);
});
