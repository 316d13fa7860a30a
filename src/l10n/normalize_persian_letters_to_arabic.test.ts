import { expect, it } from "vitest";
import { normalizePersianLettersToArabic } from "./normalize_persian_letters_to_arabic";

it("writes every kaf and yeh as the Arabic texts do and leaves the rest", () => {
  expect(normalizePersianLettersToArabic("ملکی یکی ۱۲ Ki كي")).toBe("ملكي يكي ۱۲ Ki كي");
});
