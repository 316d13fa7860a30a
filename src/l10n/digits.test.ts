import { expect, it } from "vitest";
import { keepLatinDigitsOnly, toLatinDigits } from "./digits";

it.each([
  ["۱۲٣٤", "1234", "1234"],
  ["۰۱۲۳۴۵۶۷۸۹ ٠١٢٣٤٥٦٧٨٩", "0123456789 0123456789", "01234567890123456789"],
  ["-۱۰٬۰۰۰ ریال", "-10٬000 ریال", "10000"],
  ["", "", ""],
])("reads the digits of %o", (typed, latin, digitsOnly) => {
  expect(toLatinDigits(typed)).toBe(latin);
  expect(keepLatinDigitsOnly(typed)).toBe(digitsOnly);
});
